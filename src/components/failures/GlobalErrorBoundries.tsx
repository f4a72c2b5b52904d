import { Component, type ComponentType, type ReactNode } from 'react';

interface Props {
  /** Drawn instead of the children once one of them has failed. */
  fallBackComponent: ComponentType;
  onFailed?: (error: unknown) => void;
  children?: ReactNode;
}

/** Keeps a failure inside one part of a screen. The part stays down until it is mounted anew. */
export class GlobalErrorBoundries extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    this.props.onFailed?.(error);
  }

  render() {
    const { fallBackComponent: Fallback, children } = this.props;
    return this.state.hasFailed ? <Fallback /> : children;
  }
}
