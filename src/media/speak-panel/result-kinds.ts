import type { ImageSourcePropType } from 'react-native';

import { Images } from '#/assets/images';
import type { ValueOf } from '#/utils/value-of';

/** The kinds of comments on an answer. */
export const TYPE = {
  TUYET_VOI: 'TUYET_VOI',
  CHINH_XAC: 'CHINH_XAC',
  THAT_KHONG_THE_TIN_DUOC: 'THAT_KHONG_THE_TIN_DUOC',
  QUA_XUAT_SAC: 'QUA_XUAT_SAC',
  SAI_ROI_THU_LAI_NHE: 'SAI_ROI_THU_LAI_NHE',
  SAI_ROI_BAN_OI: 'SAI_ROI_BAN_OI',
  SAI_ROI: 'SAI_ROI',
  THU_LAI_NHE: 'THU_LAI_NHE',
  THU_LAI_NHE2: 'THU_LAI_NHE2',
  HOC_LAI_SAU: 'HOC_LAI_SAU',
} as const;
export type ResultType = ValueOf<typeof TYPE>;

export const PRAISE = '#71D78B';
export const RETRY = '#F98D7D';

interface ResultLook {
  text: string;
  color: string;
  icon: ImageSourcePropType;
}

const praise = (text: string, icon: ImageSourcePropType): ResultLook => ({
  text,
  icon,
  color: PRAISE,
});
const retry = (text: string, icon: ImageSourcePropType): ResultLook => ({
  text,
  icon,
  color: RETRY,
});

const LOOKS: Record<ResultType, ResultLook> = {
  TUYET_VOI: praise('Tuyệt vời!', Images.icon1_head),
  CHINH_XAC: praise('Chính xác!', Images.icon7_head),
  THAT_KHONG_THE_TIN_DUOC: praise('Thật không thể tin được!', Images.icon9_head),
  QUA_XUAT_SAC: praise('Quá xuất sắc!', Images.icon10_head),
  SAI_ROI_THU_LAI_NHE: retry('Thử lại lần nữa xem sao!', Images.icon2_head),
  SAI_ROI_BAN_OI: retry('Sai rồi bạn ơi', Images.icon2_head),
  SAI_ROI: retry('Sai rồi!', Images.icon10_head),
  THU_LAI_NHE: retry('Chưa đúng rồi! Thử lại bạn nhé!', Images.icon8_head),
  THU_LAI_NHE2: retry('Thử lại bạn nhé!', Images.icon8_head),
  HOC_LAI_SAU: retry('Học lại sau bạn nhé!', Images.icon2_head),
};

const UNKNOWN = praise('Tuyệt vời!', Images.icon9_head);

export const lookOf = (type?: ResultType) => (type && LOOKS[type]) ?? UNKNOWN;
