import type { Group, RoadType } from '../../src/features/account/way-in/levels';
import type { Learner } from './learner';

interface Flow {
  /** The newcomer's groups in the two experiments by which the app chooses the onboarding. */
  communicate: Group;
  topic: Group;
  road: RoadType;
  /** The first questions are one of the road's missions, instead of coming before the road. */
  isLate?: true;
}

/** The onboardings that the server supports. */
const FLOWS = {
  questions: { communicate: 'B', topic: 'A', road: 'GIAO_TIEP' },
  spoken: { communicate: 'B', topic: 'B', road: 'GIAO_TIEP' },
  legacy: { communicate: 'A', topic: 'A', road: 'TU_VUNG' },
  late: { communicate: 'A', topic: 'A', road: 'TU_VUNG', isLate: true },
} satisfies Record<string, Flow>;
export type FlowName = keyof typeof FLOWS;

/** The possible values of the setting `ONBOARDING`. */
const CHOICES = [...Object.keys(FLOWS), 'off'];

declare module './learner' {
  interface Learner {
    /**
     * How far the learner is in the onboarding. Absent for learners without one, such as the demo accounts.
     */
    onboarding?: {
      flow: FlowName;
      /** Whether the learner has answered the first questions. */
      isAnswered?: boolean;
      /** Whether the learner has been given the first lesson. From then on, the road is open. */
      isBegun?: boolean;
      /** Whether the learner has seen the road since the first lesson. */
      isOnRoad?: boolean;
      /** Whether the learner liked the onboarding. Absent until they have been asked. */
      isLiked?: boolean;
    };
  }
}

/** Checks the setting `ONBOARDING`. Returns undefined for "off". */
export function readFlow(name = 'off'): FlowName | undefined {
  if (name === 'off') return undefined;
  if (name in FLOWS) return name as FlowName;
  throw new Error(`ONBOARDING is one of ${CHOICES.join(', ')}, not "${name}".`);
}

/** The part of the server's start message that explains the onboarding. */
export function describeFlow(name: FlowName | 'off' = 'off') {
  const others = CHOICES.filter((choice) => choice !== name);
  return [
    `New guests get the onboarding "${name}". Every private browser window is a new guest.`,
    'Where the app suggests an account, the cross continues without one.',
    `For another onboarding: ONBOARDING=${others[0]} npm start (or ${others.slice(1).join(', ')}).`,
  ].join('\n');
}

/**
 * The fields of a guest who begins this onboarding. The app recognises this user name as a placeholder for a
 * missing name.
 */
export const newcomerIn = (flow: FlowName): Partial<Learner> => ({
  onboarding: { flow },
  profile: { username: 'Học viên The Lumora' },
});

export const flowOf = ({ onboarding }: Learner): Flow | undefined =>
  onboarding && FLOWS[onboarding.flow];

export const isOnboarded = (learner: Learner) =>
  !learner.onboarding || !!learner.onboarding.isAnswered || !!flowOf(learner)?.isLate;
