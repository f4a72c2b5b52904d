import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { GlobalLine, type GlobalLineHandle } from '#/components/progress/GlobalLine';

export interface Progress {
  /** The step that is shown, counted from 1. */
  place: number;
  /** 0 until the lesson has come: the line is empty then. */
  length: number;
}

/** The line follows the lesson, and so can never be out of step with it. */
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
      {/* The line always fills its first part. Out of infinitely many, that part can't be seen. */}
      <GlobalLine ref={line} length={length || Infinity} />
    </View>
  );
}
