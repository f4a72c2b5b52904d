import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';

import type { GymToolItem } from '../records';

interface Tool {
  /** The tool's name in analytics. */
  name: string;
  isForMembers?: boolean;
  open: (item: GymToolItem) => void;
}

/** The tools, by the `id` of their `GymToolItem`. */
const TOOLS: Partial<Record<number, Tool>> = {
  1: { name: 'tu_dien_phat_am', open: () => navigate(SCREEN_NAME.DICTIONARY_SCREEN) },
  2: {
    name: 'long_tieng',
    isForMembers: true,
    open: () => navigate(SCREEN_NAME.LIST_VOICE_OVER_SCREEN),
  },
  3: {
    name: 'thu_vien_video',
    isForMembers: true,
    open: () => navigate(SCREEN_NAME.LIBRARY_VIDEO_SCREEN),
  },
  4: { name: 'truyen_ngan', open: () => navigate(SCREEN_NAME.STORY_SCREEN) },
  5: {
    name: 'bo_bai_hoc_cua_toi',
    open: (item) => navigate(SCREEN_NAME.MY_LESSON_SET_SCREEN, { item }),
  },
  6: {
    name: 'dich_viet_anh',
    open: (item) => navigate(SCREEN_NAME.VIETNAM_ENGLISH_SCREEN, { item }),
  },
};

export function openTool(item: GymToolItem) {
  const tool = TOOLS[Number(item.id)];
  if (!tool) return;
  if (tool.isForMembers && !GlobalVariable.accessToken) {
    handleShowPopupRegister();
    return;
  }
  trackPress(SCREEN_TRACKING.GYM_SCREEN, tool.name);
  tool.open(item);
}
