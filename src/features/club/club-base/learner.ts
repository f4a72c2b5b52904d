import type { Profile } from '#/features/account/accounts/store/actions';

/** The learner's profile in the app, not in the club. Guests may lack any of these fields. */
export type AppLearner = Pick<Profile, 'id' | 'email' | 'avatar' | 'phone'> & { name?: string };

export const learnerIn = ({ id, email, avatar, phone, username }: Profile): AppLearner => ({
  id,
  email,
  avatar,
  phone,
  name: username,
});
