namespace ZQ {

void RegisterAcademy();

void RegisterModes() { RegisterAcademy(); }

}  // namespace ZQ
