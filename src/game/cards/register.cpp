namespace ZQ {

void RegisterCards() {}

}  // namespace ZQ
