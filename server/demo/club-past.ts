import type { Learner } from '../core/learner';
import { memberIds, members, THEIR_LEAGUE } from '../features/club/club-base/members';
import type { Letter } from '../features/club/club-chat/letters';
import { LEAGUES } from '../features/league/weekly-league/leagues';
import { friendTalks } from '../features/talks/ai-tutor/content/friend-talks';
import { newcomerTalks } from '../features/talks/ai-tutor/content/lesson-talks';
import type { SituationEntry } from '../features/talks/ai-tutor/content/types';

const MINUTE = 60 * 1000;
export const HOUR = 60;
export const DAY = 24 * HOUR;

type Line = Pick<Letter, 'content' | 'isOwn'>;

/** Letters that were written a minute apart, the last one this many minutes ago. */
const writtenBefore = (minutes: number, lines: Line[]): Letter[] =>
  lines.map((line, place) => ({
    ...line,
    id: `${minutes}-${place}`,
    at: new Date(Date.now() - (minutes + lines.length - 1 - place) * MINUTE).toISOString(),
  }));

/** A talk of the course as letters. The club member says what the tutor says in it. */
function linesOf({ character, dialogue }: SituationEntry, name: string): Line[] {
  const { opening, turns } = dialogue;
  const lines = [
    ...opening.map(([content]) => ({ content })),
    ...turns.flatMap(({ hint, reply }) => [
      { content: hint[0], isOwn: true },
      ...reply.map(([content]) => ({ content })),
    ]),
  ];
  return lines.map((line) => ({ ...line, content: line.content.replace(character.name, name) }));
}

/** Two talks that friends can have, and how many minutes ago each of them ended. */
const OLD_TALKS = [
  [19 * DAY, newcomerTalks['Lúc rảnh rỗi bạn làm gì?']!],
  [12 * DAY, friendTalks['Invite Ben out']!],
] as const;

interface Exchange {
  minutesAgo: number;
  /** The account's answers to the first lines of the member. */
  answers: string[];
  isUnread?: boolean;
  /** Set if the two have known each other for weeks. Then their letters include `OLD_TALKS`. */
  isOld?: boolean;
}

function lettersFrom(name: string, { minutesAgo, answers, isOld }: Exchange) {
  const place = LEAGUES[THEIR_LEAGUE]!.rivals.indexOf(name);
  const lines = members[place]!.lines.slice(0, answers.length + 1).flatMap((content, index) => {
    const answer = answers[index];
    return [{ content }, ...(answer ? [{ content: answer, isOwn: true }] : [])];
  });
  const firstName = name.split(' ').at(-1)!;
  const letters = [
    ...(isOld ? OLD_TALKS : []).flatMap(([minutes, talk]) =>
      writtenBefore(minutes, linesOf(talk, firstName)),
    ),
    ...writtenBefore(minutesAgo, lines),
  ];
  return { id: memberIds[place]!, letters };
}

/**
 * The fields of an account that has been in the speaking club and has exchanged letters with these members.
 */
export function pastInClub(
  figures: Pick<
    NonNullable<Learner['club']>,
    'favorite_score' | 'speaking_time' | 'number_partners'
  >,
  exchanges: Record<string, Exchange>,
): Partial<Learner> {
  const written = Object.entries(exchanges).map(([name, exchange]) => {
    const { id, letters } = lettersFrom(name, exchange);
    return [id, { letters, isUnread: exchange.isUnread }];
  });
  return {
    club: { age: 'nguoi_di_lam', ...figures, seenAt: new Date().toISOString() },
    isWelcomed: true,
    letters: Object.fromEntries(written),
  };
}
