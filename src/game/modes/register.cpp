namespace ZQ {

void RegisterModes() {}

}  // namespace ZQ
