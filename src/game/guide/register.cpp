namespace ZQ {

void RegisterGuide() {}

}  // namespace ZQ
