import type { Group, RoadType } from '../../src/features/account/way-in/levels';
import type { Learner } from './learner';

interface Flow {
  /** The two experiments that decide what a newcomer meets. */
  communicate: Group;
  topic: Group;
  road: RoadType;
  /** Nobody asks anything before the road: the questions are one of its missions. */
  isLate?: true;
}

/** The onboardings that the server can lead through. */
const FLOWS = {
  questions: { communicate: 'B', topic: 'A', road: 'GIAO_TIEP' },
  spoken: { communicate: 'B', topic: 'B', road: 'GIAO_TIEP' },
  legacy: { communicate: 'A', topic: 'A', road: 'TU_VUNG' },
  late: { communicate: 'A', topic: 'A', road: 'TU_VUNG', isLate: true },
} satisfies Record<string, Flow>;
export type FlowName = keyof typeof FLOWS;

/** What the setting `ONBOARDING` may be. */
const CHOICES = [...Object.keys(FLOWS), 'off'];

declare module './learner' {
  interface Learner {
    /** Absent for those who came before there was any, and for the demo account. */
    onboarding?: {
      flow: FlowName;
      /** The answers have been posted. */
      isAnswered?: boolean;
      /** The first lesson has been handed out: from then on the road is open. */
      isBegun?: boolean;
      /** They have come to the road from it. */
      isOnRoad?: boolean;
      /** What they said when they were asked. */
      isLiked?: boolean;
    };
  }
}

/** Nothing for "off". */
export function readFlow(name = 'off'): FlowName | undefined {
  if (name === 'off') return undefined;
  if (name in FLOWS) return name as FlowName;
  throw new Error(`ONBOARDING is one of ${CHOICES.join(', ')}, not "${name}".`);
}

/** For whoever starts the server. */
export function describeFlow(name: FlowName | 'off' = 'off') {
  const others = CHOICES.filter((choice) => choice !== name);
  return [
    `New guests meet the onboarding "${name}", and every private window is a new guest.`,
    'Where an account is proposed, the cross leads on without one.',
    `Another onboarding: ONBOARDING=${others[0]} npm start (or ${others.slice(1).join(', ')}).`,
  ].join('\n');
}

/** What a guest begins with whom nobody has asked for a name: the app takes this one for none. */
export const newcomerIn = (flow: FlowName): Partial<Learner> => ({
  onboarding: { flow },
  profile: { username: 'Học viên The Lumora' },
});

export const flowOf = ({ onboarding }: Learner): Flow | undefined =>
  onboarding && FLOWS[onboarding.flow];

export const isOnboarded = (learner: Learner) =>
  !learner.onboarding || !!learner.onboarding.isAnswered || !!flowOf(learner)?.isLate;
