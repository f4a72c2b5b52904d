export interface Profile {
  username: string;
  name?: string;
  phone?: string;
  email?: string;
  avatar?: string;
}

/** A learner, with an account or as a guest. Each feature declares the fields that it adds. */
export interface Learner {
  id: number;
  /** The sign-in token of the device that signed in last. Absent after a sign-out, and for guests. */
  token?: string;
  /** The salted hash of the password. */
  password?: string;
  /** The device of a guest. Accounts have none. */
  deviceId?: string;
  profile: Profile;
  /** The learner's group in the app's experiments. Absent for group A. */
  variant?: 'B';
  /** Set for learners in the experiment that gives them plans, both by their wishes and by their energy. */
  plans?: 'B';
}

export const isGuest = ({ id, deviceId }: Learner) => !id || deviceId !== undefined;
