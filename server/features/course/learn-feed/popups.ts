import type { Call } from '../../../core/call';

declare module '../../../core/learner' {
  interface Learner {
    /** Popups that have had their one showing, or were turned off. */
    donePopups?: string[];
  }
}

export function endPopup({ learner }: Call, type: string) {
  learner.donePopups = [...new Set([...(learner.donePopups ?? []), type])];
}
