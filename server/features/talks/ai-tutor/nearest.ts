import type { SituationRequest } from '../../../../src/features/talks/ai-tutor/situations';
import { bare, hasty } from '../../../core/typed';
import { borrowed, writtenSituations, type Situation } from './situations';

type Own = Partial<
  Pick<SituationRequest, 'user_character' | 'ai_character' | 'ai_character_gender' | 'situation'>
>;

const VOICES = { FEMALE: 'woman', MALE: 'man' } as const;

/** Words for characters who serve or help somebody, and for those who are served or helped. */
const ROLES = {
  host: `bác sĩ|bác tài|bán|chủ|địa phương|đầu bếp|giao hàng|hướng dẫn viên|lái xe|lễ tân|nhân viên
    |người dân|pha chế|phục vụ|shipper|tài xế|thư ký|tiếp viên|tuyển dụng|y tá`.split(/\s*\|/),
  guest: `bệnh nhân|du khách|du lịch|hàng xóm mới|khách|mới chuyển đến|người mua|người thuê
    |ứng viên`.split(/\s*\|/),
};

/**
 * Returns a function that finds phrases in the typed text. Accents count, because they distinguish "phở"
 * from "phố", unless the text has none at all.
 */
function finderIn(text: string) {
  const typed = bare(text);
  const spell = typed === hasty(text) ? hasty : bare;
  const words = ` ${typed.replace(/\s+/g, ' ')} `;
  return (phrases: string[]) => phrases.filter((phrase) => words.includes(` ${spell(phrase)} `));
}

/** Whether the learner is the host or the guest. Undefined if the two characters don't make it clear. */
function roleOf({ user_character, ai_character }: Own) {
  const is = (character: string | null | undefined, role: keyof typeof ROLES) =>
    Number(finderIn(character ?? '')(ROLES[role]).length > 0);
  const host = is(user_character, 'host') + is(ai_character, 'guest');
  const guest = is(user_character, 'guest') + is(ai_character, 'host');
  if (host === guest) return undefined;
  return host > guest ? 'host' : 'guest';
}

/**
 * The written talk that best fits the situation that a learner has made up, with a partner of the gender
 * that they have chosen. Undefined if none fits.
 */
export function nearestSituation(own: Own): Situation | undefined {
  const find = finderIn([own.user_character, own.ai_character, own.situation].join(' '));
  const role = roleOf(own);
  const voice = own.ai_character_gender && VOICES[own.ai_character_gender];
  const weigh = ({ standsIn, character }: Situation) => {
    if (voice && character.voice !== voice) return 0;
    if (!standsIn || (role && standsIn.learnerIs && standsIn.learnerIs !== role)) return 0;
    return find(standsIn.for).reduce((sum, phrase) => sum + phrase.length, 0);
  };
  const [nearest] = writtenSituations
    .map((situation) => ({ situation, weight: weigh(situation) }))
    .sort((a, b) => b.weight - a.weight);
  return nearest?.weight ? borrowed(nearest.situation) : undefined;
}
