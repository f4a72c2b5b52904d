import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';

import { CommonColors } from '#/theme/colors';

export interface TimePickerProps {
  /** The time that is selected at first. */
  initial: Date;
  /** Called with each time that the learner selects. */
  onChange: (time: Date) => void;
}

export function TimePicker({ initial, onChange }: TimePickerProps) {
  const [time, setTime] = useState(initial);
  return (
    <DateTimePicker
      mode="time"
      display="spinner"
      locale="vi-VN"
      // Otherwise, on a phone with a dark theme, the wheel would have white text.
      themeVariant="light"
      textColor={CommonColors.text6}
      value={time}
      onValueChange={(_, next) => {
        setTime(next);
        onChange(next);
      }}
    />
  );
}
