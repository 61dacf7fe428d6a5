namespace ZQ {

void RegisterSocial() {}

}  // namespace ZQ
