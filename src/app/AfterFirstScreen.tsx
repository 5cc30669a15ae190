import { type ComponentType, useDeferredValue } from 'react';

/** What nobody sees at the start is drawn, and its files are run, only once the first screen stands. */
export const AfterFirstScreen = ({ content: Content }: { content: ComponentType }) =>
  useDeferredValue(true, false) && <Content />;
