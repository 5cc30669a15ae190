/** The shared state. `app/store/rootReducer.ts` fills in its members, so that nothing here has to know the slices. */
// biome-ignore lint/suspicious/noEmptyInterface: only an interface can be filled in from above
export interface RootState {}
