import { Popup, type PopupProps } from '#/media/speak-panel/Popup';
import type { ValueOf } from '#/utils/value-of';

/** The comments that the situation steps make on an answer. @public */
export const TYPE = {
  TUYET_VOI: 'TUYET_VOI',
  CHINH_XAC: 'CHINH_XAC',
  THAT_KHONG_THE_TIN_DUOC: 'THAT_KHONG_THE_TIN_DUOC',
  QUA_XUAT_SAC: 'QUA_XUAT_SAC',
  SAI_ROI: 'SAI_ROI',
  THUE_LAI_NHE: 'THUE_LAI_NHE',
  SAI_ROI_THU_LAI_NHE: 'SAI_ROI_THU_LAI_NHE',
  HOC_LAI_SAU_BAN_NHE: 'HOC_LAI_SAU_BAN_NHE',
} as const;
export type Comment = ValueOf<typeof TYPE>;

/** The comments for each occasion. Some steps pick one at random, the others always use the first. */
export const GROUP_TYPE = {
  wrong: [TYPE.SAI_ROI, TYPE.THUE_LAI_NHE, TYPE.SAI_ROI_THU_LAI_NHE],
  correct: [TYPE.TUYET_VOI, TYPE.CHINH_XAC, TYPE.THAT_KHONG_THE_TIN_DUOC, TYPE.QUA_XUAT_SAC],
  /** Tells the learner to practise this again later. */
  promise: [TYPE.HOC_LAI_SAU_BAN_NHE],
} as const;

const LOOKS: Record<Comment, PopupProps> = {
  TUYET_VOI: { type: 'TUYET_VOI' },
  CHINH_XAC: { type: 'CHINH_XAC' },
  THAT_KHONG_THE_TIN_DUOC: { type: 'THAT_KHONG_THE_TIN_DUOC' },
  QUA_XUAT_SAC: { type: 'QUA_XUAT_SAC' },
  SAI_ROI: { type: 'SAI_ROI' },
  THUE_LAI_NHE: { type: 'THU_LAI_NHE', text: 'Thử lại nhé!' },
  SAI_ROI_THU_LAI_NHE: { type: 'SAI_ROI_THU_LAI_NHE', text: 'Sai rồi! Thử lại nhé!' },
  HOC_LAI_SAU_BAN_NHE: { type: 'HOC_LAI_SAU' },
};

export const PopupV2 = ({ type }: { type: Comment }) => <Popup {...LOOKS[type]} />;
