/*
 * Builds the two lists of situations for the tutor's tab, one to browse and one to search. Both
 * take `tabSituations`, cut a page from it with `pageOf`, and turn each situation on that page
 * into an item with `itemOf`, which adds the learner's own progress as a tag.
 */
import type { AITopicListReply } from '../../../../src/features/talks/ai-tutor/home/requests';
import type { SituationSearchPage } from '../../../../src/features/talks/ai-tutor/search/requests';
import type { AITopicItem } from '../../../../src/features/talks/ai-tutor/situations';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { pageOf } from '../../../core/pages';
import { isLessonDone } from '../../../core/progress';
import { holds, keywordIn } from '../../../core/search';
import { mediaFor } from '../../../course/media-for';
import { talkStages } from '../../../course/topics';
import { difficultyOf } from './outline';
import { tabSituations, type Situation } from './situations';

/**
 * The number of topics on a page. It is odd so that a row of two can begin on one page and end on the next,
 * which the app must handle.
 */
const PAGE = 11;
const FOUND = 10;

/**
 * Group ids count from 1, in step with `allGroups`. The first stage must not get 0, because
 * `searchPage` takes 0 to mean that no group was chosen.
 */
const groupId = ({ stage }: Situation) => talkStages.indexOf(stage) + 1;

const allGroups = talkStages.map(({ name }, place) => ({ id: place + 1, name }));

function tagOf(learner: Learner, { id, lock }: Situation) {
  // A lock decides the tag before progress does, so these two kinds never show as learned. A
  // situation with the lock `SYSTEM_DOWNTIME` passes both checks and is tagged by progress.
  if (lock === 'UPCOMING') return lock;
  if (lock === 'JOIN') return 'NEW';
  return isLessonDone(learner, id) ? 'LEARNED' : undefined;
}

const itemOf = (call: Call, situation: Situation): AITopicItem => ({
  id: situation.id,
  group_id: groupId(situation),
  group_name: situation.stage.name,
  title: situation.title,
  thumbnail: mediaFor(call).scene(situation.scene),
  tag: tagOf(call.learner, situation),
  entry_status: situation.stage === talkStages[0] ? 'OPEN' : undefined,
  difficult_point: difficultyOf(situation),
  max_difficult_point: 5,
});

export function homePage(call: Call): AITopicListReply {
  const { shown: situations, total_page } = pageOf(call, tabSituations, PAGE);
  // Only groups with a topic on this page are sent, in the order of the stages. If 11 topics span
  // the end of group 1 and the start of group 2, both are listed.
  const shown = new Set(situations.map(groupId));
  return {
    groups: allGroups.filter(({ id }) => shown.has(id)),
    topics: situations.map((situation) => itemOf(call, situation)),
    total_page,
    product_name: 'Quibo GPT',
    personalized_gpt_topic_block: {
      title: 'Tình huống của riêng bạn',
      description: 'Chọn vai cho bạn và cho Quibo, rồi cùng trò chuyện',
    },
    is_show_button_search_topic: true,
  };
}

/**
 * Finds situations with the keyword in their title, followed by those that have it only in their
 * description.
 */
export function searchPage(call: Call): SituationSearchPage {
  const keyword = keywordIn(call);
  // A missing or non-numeric id gives NaN, which is falsy, so every group is searched.
  const group = Number(call.query.group_id);
  const offered = tabSituations.filter((each) => !group || groupId(each) === group);
  const named = offered.filter(({ title }) => holds(title, keyword));
  // Leaving out `named` keeps a situation from appearing twice. Paging comes after the lists are
  // joined, so with 8 title matches and 5 others, page one holds all 8 and the first 2 others.
  const holding = offered.filter((each) => !named.includes(each) && holds(each.situation, keyword));
  const { shown: situations, ...pages } = pageOf(call, [...named, ...holding], FOUND);
  return {
    groups: allGroups,
    topics: situations.map((situation) => itemOf(call, situation)),
    ...pages,
  };
}
