namespace ZQ {

void RegisterRewards() {}

}  // namespace ZQ
