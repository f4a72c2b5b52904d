import type { ChangeEvent, CSSProperties } from 'react';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { clockTime } from '#/utils/times';

import type { TimePickerProps } from './time-picker';

export function TimePicker({ initial, onChange }: TimePickerProps) {
  /** Ignores an incomplete time, for which the field has no value. */
  function change({ target: { value } }: ChangeEvent<HTMLInputElement>) {
    const [hours, minutes] = value.split(':').map(Number);
    if (hours === undefined || minutes === undefined) return;
    const time = new Date();
    time.setHours(hours, minutes);
    onChange(time);
  }

  return (
    <input
      type="time"
      aria-label="Giờ học"
      required
      defaultValue={clockTime(initial)}
      style={look}
      onChange={change}
    />
  );
}

const look: CSSProperties = {
  ...Fonts.BeVietnamProSemiBold,
  alignSelf: 'center',
  padding: `${ratioW(12)}px ${ratioW(24)}px`,
  border: `1px solid ${CommonColors.borderInput}`,
  borderRadius: ratioW(16),
  fontSize: ratioW(36),
  color: CommonColors.text6,
  accentColor: CommonColors.jade_green,
  backgroundColor: CommonColors.white1,
};
