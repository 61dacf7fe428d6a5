namespace ZQ {

void RegisterAccount() {}

}  // namespace ZQ
