import type { Ref } from 'react';

export interface ShotShareHandle {
  /** Makes a picture of the certificate, and offers to share it. */
  handleShare: () => void;
}

/** The learner's certificate as a picture, out of sight. */
export function ShotShareScreen(_props: { data: object | null; ref?: Ref<ShotShareHandle> }) {
  return null;
}
