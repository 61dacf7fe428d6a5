namespace ZQ {

void RegisterProfile() {}

}  // namespace ZQ
