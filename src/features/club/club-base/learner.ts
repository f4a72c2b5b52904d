import type { Profile } from '#/features/account/accounts/store/actions';

/** The learner as the app knows them. Each field is absent for a guest. */
export type AppLearner = Pick<Profile, 'id' | 'email' | 'avatar' | 'phone'> & { name?: string };

export const learnerIn = ({ id, email, avatar, phone, username }: Profile): AppLearner => ({
  id,
  email,
  avatar,
  phone,
  name: username,
});
