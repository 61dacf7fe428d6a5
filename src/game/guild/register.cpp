namespace ZQ {

void RegisterGuild() {}

}  // namespace ZQ
