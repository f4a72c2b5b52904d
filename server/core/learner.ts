export interface Profile {
  username: string;
  name?: string;
  phone?: string;
  email?: string;
  avatar?: string;
}

/** Someone who learns, with an account or as a guest. Each feature adds what it remembers of them. */
export interface Learner {
  id: number;
  /** Held by the device that signed in last; absent after a sign-out. Guests have none. */
  token?: string;
  /** Hashed. */
  password?: string;
  /** A guest is known by the device alone, and an account never by a device. */
  deviceId?: string;
  profile: Profile;
  /** The group of the app's experiments, for whoever isn't in the usual one. */
  variant?: 'B';
  /** Whoever is in this group learns by plans of their own, of both kinds. */
  plans?: 'B';
}

export const isGuest = ({ id, deviceId }: Learner) => !id || deviceId !== undefined;
