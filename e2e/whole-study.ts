import type { Locator, Page } from '@playwright/test';

import type { LessonData, StepRecord } from '../src/features/study/study-lessons/records';
import type { RolePlayAnswer } from '../src/features/talks/chunking-steps/spoken/role-play/requests';
import type { ConversationRecord } from '../src/features/talks/free-talk/conversation';
import type { BotMessage } from '../src/features/talks/voice-chat/records';
import { setClock } from './fast-clock';
import { pressInTurn, say } from './right-answers';
import { SAVE } from './study';
import { button, expect, type ServerDesk } from './test';

/** The fields of a step's data that are needed to answer it. */
interface Content {
  word?: string;
  phrase?: string;
  sentence_en?: string;
  sentences?: string[];
  hide_sentence?: string;
  /** The pieces of a word, or the answers to choose from. */
  answers?: (string | Choice)[];
  images?: { image?: string; is_true_image?: boolean }[];
  questions?: { answers: Choice[] }[];
  messages?: { true_answer?: string }[];
  answer?: { answer?: string; answer_image?: string; is_checked?: boolean }[];
  conversation?: { is_check_answer?: boolean }[];
  animations?: object[];
  button_text?: string;
}

interface Choice {
  answer?: string;
  answer_en?: string;
  answer_vi?: string;
  is_true_answer?: boolean;
}

/**
 * A timeout that is long enough for recordings and narration before the learner can answer, even on a busy
 * machine.
 */
const PATIENCE = { timeout: 30_000 };

/**
 * How long to record for each letter of a text, in milliseconds. The fake microphone plays a tone, which the
 * server judges by its length.
 */
const PACE = 70;

/** The length of a take in a talk, in letters. */
const TALK_LETTERS = 30;

const record = (page: Page) => button(page, 'Ghi âm');
const goOn = (page: Page) => button(page, /^(Next|Tiếp tục|Hoàn thành)$/i);

/** Records for as long as it takes to say a text with this many letters, and then stops the take. */
async function speak(page: Page, letters: number) {
  await record(page).click({ trial: true, ...PATIENCE });
  await setClock(page, 'real');
  await record(page).click();
  await button(page, 'Dừng ghi âm').click({ delay: letters * PACE });
  await setClock(page, 'fast');
}

/**
 * Records takes until `next` appears, and presses it. On a busy machine, a take may be too short, and has to
 * be repeated.
 */
async function takeUntil(next: Locator, take: () => Promise<void>) {
  await expect(async () => {
    if (await next.isHidden()) await take();
    await expect(next).toBeVisible();
  }).toPass({ timeout: 90_000, intervals: [0] });
  await next.click();
}

/** Answers the bot until it has no more questions, and stays on the screen at the end of the talk. */
export async function talk(page: Page) {
  for (let progress = 0; progress !== 100;) {
    const [reply] = await Promise.all([
      page.waitForResponse(/\/conversation_response_speech\?/, { timeout: 60_000 }),
      speak(page, TALK_LETTERS),
    ]);
    progress = ((await reply.json()).data as ConversationRecord).content!.progress!;
  }
  await expect(button(page, 'Làm lại')).toBeVisible(PATIENCE);
}

/** Closes the tip about the task with a tap beside it. The tip opens before a lesson's talk. */
async function readTip(page: Page) {
  const tip = page.getByText(/^Đọc kỹ tình huống/);
  await expect(tip).toBeVisible(PATIENCE);
  await expect(async () => {
    await page.touchscreen.tap(180, 200);
    await expect(tip).toBeHidden({ timeout: 500 });
  }).toPass(PATIENCE);
}

/** Talks with the tutor until the tutor says goodbye. */
export async function talkWithTutor(page: Page) {
  for (let isOver = false; !isOver;) {
    const [reply] = await Promise.all([
      page.waitForResponse(/\/ai_conversation\/chat\?/, { timeout: 60_000 }),
      speak(page, TALK_LETTERS),
    ]);
    const { messages = [] } = (await reply.json()).data as { messages?: BotMessage[] };
    isOver = messages.some(({ is_finish_message }) => is_finish_message);
  }
}

/** Talks with a seller until the seller says goodbye. */
async function buy(page: Page) {
  for (let isOver = false; !isOver;) {
    const [reply] = await Promise.all([
      page.waitForResponse(/\/bot_assistant\/chat\?/, { timeout: 60_000 }),
      speak(page, TALK_LETTERS),
    ]);
    isOver = !!((await reply.json()).data as BotMessage).is_finish_message;
  }
}

/** Talks with a filmed character until it has said goodbye. */
async function talkWithFilm(page: Page) {
  // A busy browser may pause the film. This handler then starts it again.
  const playButton = button(page, 'Phát video');
  await page.addLocatorHandler(playButton, () => playButton.click());
  for (let isOver = false; !isOver;) {
    const [reply] = await Promise.all([
      page.waitForResponse(/\/conversation_response_speech\?/, { timeout: 60_000 }),
      speak(page, TALK_LETTERS),
    ]);
    const { content } = (await reply.json()).data as ConversationRecord;
    isOver = content!.conversation_messages!.at(-1)?.conversation_status === 'END';
  }
  // The film of the goodbye may be paused, too, so the handler stays until the film has ended.
  await expect(button(page, 'Bỏ qua cuộc trò chuyện')).toBeHidden({ timeout: 60_000 });
  await page.removeLocatorHandler(playButton);
}

/** Says the learner's lines in a role-play. */
async function playRole(page: Page) {
  for (let isOver = false; !isOver;) {
    const [reply] = await Promise.all([
      page.waitForResponse(/\/role_play\/chat\?/, { timeout: 60_000 }),
      speak(page, TALK_LETTERS),
    ]);
    isOver = !!((await reply.json()).data as RolePlayAnswer).is_finish_message;
  }
}

/** Says what a drill asks for until the drill has ended. */
async function drill(page: Page, server: ServerDesk, { lesson_detail_id }: StepRecord) {
  const mic = page.getByRole('button', { name: 'Ghi âm', exact: true, disabled: false });
  const isOver = async () =>
    (await server.received(SAVE)).some(
      ({ body }) => (body as Record<string, unknown>).lesson_detail_id === lesson_detail_id,
    );
  while (!(await isOver())) {
    if (await mic.isVisible()) await speak(page, TALK_LETTERS);
    else await page.waitForTimeout(100);
  }
}

async function watchFilm(page: Page, { questions = [] }: Content) {
  for (const { answers } of questions) {
    const answer = page.getByText(answers[0]!.answer_en!, { exact: true });
    await expect(answer).toBeVisible(PATIENCE);
    // A press less than a second after the last answer is ignored, so this may have to press again.
    await expect(async () => {
      await answer.click({ timeout: 2000 });
      await expect(answer).toBeHidden({ timeout: 5000 });
    }).toPass(PATIENCE);
  }
}

function placeOfWord({ hide_sentence = '', sentence_en = '', word }: Content) {
  return sentence_en.startsWith(`${hide_sentence.split('_')[0]}${word}`) ? 1 : 2;
}

const pressPicture = (page: Page, picture?: string) =>
  page
    .getByRole('button')
    .filter({ has: page.locator(`img[src="${picture}"]`) })
    .click(PATIENCE);

/** Does everything that a step asks of the learner, without a mistake. */
export async function playStep(page: Page, server: ServerDesk, step: StepRecord) {
  const data = step.data as Content;
  const { word = '', answers = [] } = data;
  const right = answers.find((each): each is Choice => !!(each as Choice).is_true_answer);
  const checked = data.answer?.find(({ is_checked }) => is_checked);
  const press = (name: string | RegExp = '') => button(page, name).click(PATIENCE);

  switch (step.type) {
    case 'LEARNING_MEANING':
    case 'CHOOSE_PHRASE':
    case 'LISTEN_AND_CHOOSE_ANSWER_WORD':
    case 'CHOOSE_ANSWER_QNA':
    case 'TRANSLATE_VA':
    case 'CODE_SWITCH_CHOOSE_MEANING':
      return press(right?.answer);
    case 'PICK_IMAGE': {
      const picture = data.images?.find(({ is_true_image }) => is_true_image)?.image;
      return pressPicture(page, picture);
    }
    case 'CHOOSE_PICTURE':
      return pressPicture(page, checked?.answer_image);
    case 'CODE_SWITCHING_WORD':
      return press(right?.answer_vi);
    case 'LISTEN_VIDEO_WORD':
      return press(right?.answer_en);
    case 'LISTEN_ARRANGE_WORD':
      return pressInTurn(page, answers);
    case 'GUESSING_SENTENCE_WORD':
      return pressInTurn(page, [...word.toLowerCase()]);
    case 'DRAG_DROP_WORD':
      await press(`Chỗ trống ${placeOfWord(data)}`);
      return press('Tiếp tục');

    case 'GUESSING_IMAGE':
    case 'LISTEN_ARRANGE_WORD_SPEAK':
    case 'LISTEN_VIDEO_WORD_SPEAK':
      return say(page, server, word);
    case 'LEARNING_CARD':
    case 'SPEAKING_WORD':
      return takeUntil(goOn(page), () => record(page).click(PATIENCE));
    case 'SPEAKING_PHRASE':
    case 'FLEXIBLE_PHRASE':
    case 'LEARNING_PHRASE_QNA':
    case 'EXTEND_IDEA_QNA': {
      const text = data.phrase ?? data.sentence_en ?? data.sentences?.join(' ') ?? '';
      return takeUntil(goOn(page), () => speak(page, text.replace(/<.*?>/g, '').length));
    }
    case 'ANSWER_WITH_PICTURE':
    case 'WEAK_CARD':
      return takeUntil(goOn(page), () => speak(page, TALK_LETTERS));
    case 'LOOP_SENTENCE':
      return drill(page, server, step);
    case 'REFLEX': {
      const [, ...others] = data.messages?.filter((line) => line.true_answer) ?? [];
      for (const _ of others) await speak(page, TALK_LETTERS);
      return takeUntil(goOn(page), () => speak(page, TALK_LETTERS));
    }
    case 'CONVERSATION_COMPLETED': {
      const [, ...others] = data.conversation?.filter((line) => line.is_check_answer) ?? [];
      for (const _ of others) await speak(page, TALK_LETTERS);
      return takeUntil(goOn(page), () => speak(page, TALK_LETTERS));
    }
    case 'OPEN_DIALOGUE':
      await press(/^(Bắt đầu nghe|Nghe tiếp)$/);
      return press('Tiếp tục');
    case 'WARM_UP':
      await press(checked?.answer);
      return press('Tiếp tục');
    case 'MINI_PRODUCE':
    case 'PRACTICE':
      await talk(page);
      return press('Hoàn thành');

    case 'GPT_PRODUCE':
      await press('Bắt đầu');
      await readTip(page);
      await talkWithTutor(page);
      await press('Xem kết quả');
      return press('Tiếp tục');

    case 'CONVERSATION':
      return talkWithFilm(page);

    case 'ROLE_PLAY':
      await playRole(page);
      return press('Hoàn thành');

    case 'SALE_CONVERSATION':
      await buy(page);
      return press('Đồng ý');

    case 'INSTRUCTION_INTRODUCE':
      // This step ends by itself.
      return undefined;
    case 'INSTRUCTION_FINISH':
      return press('Đã hiểu');
    case 'INSTRUCTION_EXTEND_IDEA':
    case 'INSTRUCTION_FINISH_V2':
      await expect(async () => {
        await button(page, 'Xem tiếp')
          .click({ timeout: 1000 })
          .catch(() => {});
        await button(page, 'Đã hiểu').click({ timeout: 1000 });
      }).toPass(PATIENCE);
      return undefined;
    case 'INTERACTIVE_VIDEO':
      await watchFilm(page, data);
      return goOn(page).click(PATIENCE);
    case 'SURVEY':
      // The step ends by itself when the form has reported the answer.
      await page.frameLocator('iframe').getByLabel('Vừa sức').check();
      return page.frameLocator('iframe').getByText('Gửi câu trả lời').click();

    case 'WATCH_VIDEO':
      await press('Dừng video');
      return press('Bỏ qua');

    case 'OUTLINE_PRACTICE_SPEAK':
    case 'TOPIC_INTRO':
      return press('Bắt đầu');
    case 'ROADMAP_INTRO':
    case 'ROADMAP_ACHIEVEMENT':
      return pressInTurn(
        page,
        data.animations?.map(() => 'Nhấn để tiếp tục'),
      );
    case 'ROADMAP_OUTLINE':
      return press(data.button_text);
    case 'BREAK':
    case 'WRAP_UP_KNOWLEDGE':
    case 'CHUNKING_BREAK':
    case 'ANIMATION_BREAK':
    case 'ANIMATION_MOTIVATE':
      return press('Tiếp tục');
    case 'ONBOARD_ANSWER':
      await press('Mình chưa nói được');
      return press('Tiếp tục');
    case 'ONBOARD_ANSWER_V2':
      await press('Mình chưa nói được');
      return press('Bắt đầu ngay');
    case 'LEVEL_ASSESSMENT':
      await page.getByText((answers[1] as Choice).answer!).click(PATIENCE);
      return press('Tiếp tục');
    case 'ONBOARD_LESSON_ASSESSMENT':
      await press('Tiếp tục');
      return press('Vào thôi nào!');
    case 'SUMMARY_MOTIVATE':
      return press('Vào thôi nào!');
    case 'ONBOARD_SUMMARY':
      await press('Thích');
      return press('Tiếp tục');
    case 'MKT_VIDEO':
      await press('Học thêm');
      await press('Đóng video');
      // Closes the invitation to a survey.
      return press('Đóng');
    default:
      throw new Error(`No journey knows how to answer ${step.type}.`);
  }
}

/** Opens a lesson or a mission with a press on `opener`, and plays it until its last step has been saved. */
export async function playLesson(
  page: Page,
  server: ServerDesk,
  opener: Locator,
): Promise<Required<LessonData>> {
  const [reply] = await Promise.all([
    page.waitForResponse(/\/(lesson_detail_data|learn-extend)\?/),
    opener.click(),
  ]);
  const lesson = (await reply.json()).data as Required<LessonData>;
  // In the outline, the learner chooses a part. The lesson then opens again with only that part.
  if (lesson.lesson_details[0]?.type === 'OUTLINE')
    return playLesson(page, server, button(page, 'Học cơ bản'));
  await playSteps(page, server, lesson);
  return lesson;
}

/** Plays the steps of a lesson. After each one, it waits for the step's save. */
export async function playSteps(
  page: Page,
  server: ServerDesk,
  lesson: Pick<LessonData, 'lesson_details' | 'lesson_turn_play'>,
) {
  for (const step of lesson.lesson_details ?? []) {
    await playStep(page, server, step);
    // This step is a talk with the tutor, which is saved in another way.
    if (step.type === 'GPT_PRODUCE') continue;
    const { lesson_detail_id } = step;
    await expect
      .poll(async () => (await server.received(SAVE)).map(({ body }) => body), {
        message: `${step.type} ends`,
        intervals: [100],
        timeout: 60_000,
      })
      .toContainEqual(
        expect.objectContaining({ lesson_detail_id, lesson_turn_play: lesson.lesson_turn_play }),
      );
  }
}
