/*
 * Registers three game modes, each through its own function.
 */
namespace ZQ {

void RegisterAcademy();
void RegisterChampionship();
void RegisterTower();

void RegisterModes() {
    RegisterAcademy();
    RegisterChampionship();
    RegisterTower();
}

}  // namespace ZQ
