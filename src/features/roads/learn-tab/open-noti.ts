import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { LEARN_TYPE } from '#/constants/server-codes';
import { GESTURE, WIDGET } from '#/constants/tracking';
import type { PushMessage } from '#/features/account/notifications/store/actions';
import {
  IPA_MISSIONS,
  missionLesson,
  type IpaMission,
} from '#/features/sounds/pronunciation/mission-lesson';
import { getQuestionsIPAFromLearnFeed } from '#/features/sounds/pronunciation/requests';
import { updateIPASelected } from '#/features/sounds/pronunciation/selected-lesson';
import { getCurrentRoute, navigate, setRoot } from '#/services/navigation';
import { trackingData } from '#/services/tracking';
import { toFailure } from '#/store/answer';
import { ask } from '#/store/ask';
import { store } from '#/store/store';

/** The screens for lessons of words and phrases, by the kind of lesson that a push names. */
const WORD_LESSONS = {
  [LEARN_TYPE.HOC_TU]: SCREEN_NAME.LEARN_WORD_SCREEN,
  [LEARN_TYPE.ON_TU]: SCREEN_NAME.LEARN_WORD_SCREEN,
  [LEARN_TYPE.HOC_CUM]: SCREEN_NAME.LEARN_PHRASE_SCREEN,
  [LEARN_TYPE.ON_CUM]: SCREEN_NAME.LEARN_PHRASE_SCREEN,
} as const;

/** Whether a text from outside is a key of the table. It also narrows the text's type. */
const isIn = <Table extends object>(table: Table, key: string): key is string & keyof Table =>
  Object.hasOwn(table, key);

/** The ids of a lesson in a push, such as "12" or "12_345". */
const DETAIL = /^(\d{1,15})(?:_(\d{1,15})?)?$/;

const goHome = () => setRoot(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });

/** Leads home, unless a popup with its own route is open. The learner has to answer that first. */
function goHomeUnlessAsked() {
  if (!/modal|popup/i.test(getCurrentRoute() ?? '')) goHome();
}

async function openIpaLesson(kind: IpaMission, level_mission_user_id: string) {
  const from = getCurrentRoute();
  const reply = await ask(getQuestionsIPAFromLearnFeed, { level_mission_user_id });
  // The learner has opened another screen in the meantime.
  if (getCurrentRoute() !== from) return;
  const lesson = missionLesson(kind, level_mission_user_id, reply);
  store.dispatch(updateIPASelected({ info: lesson.infoLession }));
  navigate(SCREEN_NAME.LEARN_IPA_SCREEN, lesson);
}

/** Opens the lesson that a push names. Pushes come from outside, so anything invalid leads home instead. */
function openLesson(kind: string, detail: string) {
  const [, id, reviewId] = DETAIL.exec(detail) ?? [];
  if (id && isIn(WORD_LESSONS, kind)) {
    navigate(WORD_LESSONS[kind], {
      level_id: Number(id),
      ...(reviewId && { level_mission_user_id_vocabulary: Number(reviewId) }),
      type: kind,
    });
  } else if (id === detail && isIn(IPA_MISSIONS, kind)) {
    openIpaLesson(kind, id).catch((error) => showFailure(toFailure(error)));
  } else {
    goHomeUnlessAsked();
  }
}

/** Opens what a tapped push is about. */
export function onOpenNoti({ data = {} }: PushMessage) {
  const { router_button_tab: tab, router_button_discovery: kind = '' } = data;
  const tap = { gesture: GESTURE.TAP, widget_type: WIDGET.BUTTON, widget_name: 'open_noti' };
  trackingData({ screen_name: `NOTI_${kind.toUpperCase()}`, ...tap });

  switch (tab) {
    case 'tab_learnfeed':
      // A friend's nudge needs nothing here, because the Learn tab shows it as a popup.
      if (kind !== 'nudge_popup') {
        openLesson(kind, String(data.router_button_discovery_detail ?? ''));
      }
      break;
    case 'tab_gym':
    case 'tab_dict':
    case 'tab_personal':
      goHome();
      break;
    default:
      navigate(SCREEN_NAME.NOTIFICATION_HOME_SCREEN, { initTab: 'NOTI' });
  }
  trackingData(tap);
}
