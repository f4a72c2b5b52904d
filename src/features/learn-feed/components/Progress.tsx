export interface ProgressProps {
  /** From 0 to 100. */
  progress?: number;
  height?: number;
  widthProgress?: number;
  trackColor?: string;
}

export function Progress(_props: ProgressProps) {
  return null;
}
