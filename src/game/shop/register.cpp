namespace ZQ {

void RegisterShop() {}

}  // namespace ZQ
