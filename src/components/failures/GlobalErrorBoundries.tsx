import { Component, type ComponentType, type ReactNode } from 'react';

import { reportProblem } from '#/services/problems';

export interface FallbackProps {
  /** Mounts the broken part again, so that it starts over. */
  onRetry: () => void;
}

interface Props {
  /** Drawn instead of the children once one of them has failed. */
  fallBackComponent: ComponentType<FallbackProps>;
  /** Called with the error, in place of the usual report to monitoring. */
  onFailed?: (error: unknown) => void;
  children?: ReactNode;
}

/**
 * An error boundary: if one part of a screen fails to render, the rest stays. The fallback shows until the
 * learner retries.
 * @public
 */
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
