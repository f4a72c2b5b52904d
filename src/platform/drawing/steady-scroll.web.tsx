import { Component, type ReactNode } from 'react';
import { ScrollView } from 'react-native';

import type { SteadyScrollProps } from './steady-scroll';

interface Place {
  child: HTMLElement;
  top: number;
}

/**
 * Keeps the visible rows in place when others are added or removed above them. Some browsers never do this
 * themselves, and the others don't at the very top of a scroll view.
 */
class Steady extends Component<{ scroller: SteadyScrollProps['ref']; children: ReactNode }> {
  private get scroller() {
    return this.props.scroller.current as unknown as HTMLElement | null;
  }

  /**
   * Finds the first visible row, just before the page changes. Skips the header, which may grow or
   * disappear.
   */
  override getSnapshotBeforeUpdate(): Place | null {
    const [, ...children] = this.scroller?.firstElementChild?.children ?? [];
    const top = this.scroller?.scrollTop ?? 0;
    const child = (children as HTMLElement[]).find(
      ({ offsetTop, offsetHeight }) => offsetTop + offsetHeight > top,
    );
    return child ? { child, top: child.getBoundingClientRect().top } : null;
  }

  override componentDidUpdate(_: object, __: object, before: Place | null) {
    if (!before?.child.isConnected || !this.scroller) return;
    const moved = before.child.getBoundingClientRect().top - before.top;
    if (moved) this.scroller.scrollTop += moved;
  }

  override render() {
    return this.props.children;
  }
}

export const SteadyScroll = ({ children, ...props }: SteadyScrollProps) => (
  <ScrollView {...props}>
    <Steady scroller={props.ref}>{children}</Steady>
  </ScrollView>
);
