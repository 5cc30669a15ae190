import { Component, type ReactNode } from 'react';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';

type BoundaryProps = {
  children: ReactNode;
  /** What stands in the place of what failed; nothing when left out. */
  instead?: (retry: () => void) => ReactNode;
  onFail?: () => void;
};

/** Keeps an error while drawing from emptying the whole app, and reports it. */
export class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    captureExceptionLogRocketUtil(error);
    this.props.onFail?.();
  }

  retry = () => this.setState({ hasFailed: false });

  override render() {
    return this.state.hasFailed ? this.props.instead?.(this.retry) : this.props.children;
  }
}
