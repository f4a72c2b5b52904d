import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { GlobalLine, type GlobalLineHandle } from '#/components/progress/GlobalLine';

export interface Progress {
  /** The place of the current step, counted from 1. */
  place: number;
  /** The number of steps. While it is 0, the line is empty. */
  length: number;
}

/** The progress line of a lesson. */
export function LessonProgress({ place, length }: Progress) {
  const line = useRef<GlobalLineHandle>(null);
  useEffect(() => line.current?.onNext(place), [place]);

  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel="Tiến trình bài học"
      aria-valuemin={0}
      aria-valuenow={Math.min(place, length)}
      aria-valuemax={length}
    >
      {/* The line always fills at least one part. While there are no steps, it has infinitely many
          parts, so the filled one is too small to see. */}
      <GlobalLine ref={line} length={length || Infinity} />
    </View>
  );
}
