import type { Profile } from '#/features/account/accounts/store/actions';
import { guestDevice } from '#/services/device-facts';
import { surveyTime } from '#/utils/times';

/**
 * A form's link with who answers it, and about what, in place of its own fragment. The form service
 * reads the values as they are, without escapes. It holds the learner's phone: never log it.
 */
export function formAddress(
  link: string,
  { phone, id }: Pick<Profile, 'phone' | 'id'>,
  about: Record<string, string | number | undefined> = {},
) {
  const fields = {
    device_id: guestDevice().device_id,
    ...about,
    phone,
    survey_start_time: surveyTime(),
    user_id: id,
  };
  const pairs = Object.entries(fields).map(
    ([name, value]) => `${name}=${value === '' ? null : (value ?? null)}`,
  );
  return `${link.split('#')[0]}#${pairs.join('&')}`;
}
