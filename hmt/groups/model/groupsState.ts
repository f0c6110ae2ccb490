/** The parts of the store's `groups`. Each adds its own by `declare module`, beside its reducer. */
// biome-ignore lint/suspicious/noEmptyInterface: the parts fill it.
export interface GroupsState {}

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    groups: GroupsState;
  }
}
