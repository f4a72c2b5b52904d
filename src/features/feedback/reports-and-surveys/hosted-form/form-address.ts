import type { Profile } from '#/features/account/accounts/store/actions';
import { guestDevice } from '#/services/device-facts';
import { surveyTime } from '#/utils/times';

/**
 * Returns the form's link. Its fragment is replaced by fields that say who answers the form, and what the
 * survey is about. The values aren't escaped, because the form reads them as they are. The address contains
 * the learner's phone number, so never log it.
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
