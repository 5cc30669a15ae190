import type { ComponentType } from 'react';

/** The limits only guide the user: what is picked may lie beyond them. */
export type Picking = { value: Date; minimumDate: Date; maximumDate: Date; title: string; onPick: (at: Date) => void };

export type DateTimePicking = {
  /** A control for date and time, to stand in one of the app's dialogs. */
  DateTimeControl: ComponentType<Picking>;
  /** Where the system has no such control, it asks in dialogs of its own. Returns the way to close them. */
  askForDateTime?: (picking: Picking & { onCancel: () => void }) => () => void;
};
