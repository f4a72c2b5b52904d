import type { StoryDetail, StoryPage } from '../../../../src/features/gym/stories/requests';
import type { StorySummary } from '../../../../src/features/study/study-lessons/store/slice';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { mediaFor } from '../../../course/media-for';
import { stories as all, type Story } from './stories';

declare module '../../../core/learner' {
  interface Learner {
    likedStories?: number[];
  }
}

const ON_A_PAGE = 8;
const RECOMMENDED = 4;

const isLiked = ({ likedStories = [] }: Learner, { id }: Story) => likedStories.includes(id);

const likesOf = (learner: Learner, story: Story) => story.likes + Number(isLiked(learner, story));

const summaryOf = (call: Call, story: Story): StorySummary => ({
  id: story.id,
  title: story.title,
  thumbnail: mediaFor(call).scene(story.scene),
  favorite_point: likesOf(call.learner, story),
});

function storyOf(id: unknown) {
  const story = all.find((each) => each.id === Number(id));
  if (!story) throw new Refusal(404, 'Không tìm thấy truyện này.');
  return story;
}

function page(call: Call): StoryPage {
  const { previous_story_id } = call.query;
  const from = previous_story_id ? all.indexOf(storyOf(previous_story_id)) + 1 : 0;
  return {
    stories: all.slice(from, from + ON_A_PAGE).map((story) => summaryOf(call, story)),
    has_more: from + ON_A_PAGE < all.length,
  };
}

function detail(call: Call): StoryDetail {
  const { learner, params } = call;
  const story = storyOf(params.id);
  const place = all.indexOf(story);
  const others = [...all.slice(place + 1), ...all.slice(0, place)].slice(0, RECOMMENDED);
  return {
    scripts: story.passages.map(([script_en, script_vi]) => ({ script_en, script_vi })),
    recommended_stories: others.map((other) => summaryOf(call, other)),
    story_favorite_status: isLiked(learner, story),
    story_favorite_point: likesOf(learner, story),
  };
}

function changeLike({ learner, body }: Call) {
  const story = storyOf(body.story_id);
  const { likedStories = [] } = learner;
  learner.likedStories = isLiked(learner, story)
    ? likedStories.filter((id) => id !== story.id)
    : [...likedStories, story.id];
  return {
    current_favorite_point: likesOf(learner, story),
    current_favorite_status: isLiked(learner, story),
  };
}

export const stories: Routes = {
  'GET /learnext/api/v1/stories': page,
  'GET /learnext/api/v1/story/:id': detail,
  'PUT /learnext/api/v1/story/change_favorite_status': changeLike,
};
