namespace ZQ {

void RegisterActivities() {}

}  // namespace ZQ
