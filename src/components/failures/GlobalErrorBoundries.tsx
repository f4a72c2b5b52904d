import { Component, type ComponentType, type ReactNode } from 'react';

import { reportProblem } from '#/services/problems';

export interface FallbackProps {
  /** Mounts the part anew, so that it loads again. */
  onRetry: () => void;
}

interface Props {
  /** Drawn instead of the children once one of them has failed. */
  fallBackComponent: ComponentType<FallbackProps>;
  /** In place of the plain report. */
  onFailed?: (error: unknown) => void;
  children?: ReactNode;
}

/** Keeps a failure inside one part of a screen. The part stays down until it is tried again. */
export class GlobalErrorBoundries extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    const { onFailed = reportPart } = this.props;
    onFailed(error);
  }

  retry = () => this.setState({ hasFailed: false });

  render() {
    const { fallBackComponent: Fallback, children } = this.props;
    return this.state.hasFailed ? <Fallback onRetry={this.retry} /> : children;
  }
}

const reportPart = (error: unknown) => reportProblem('drawing', error);
