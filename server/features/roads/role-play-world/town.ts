import type { RolePlayWorld } from '../../../../src/features/roads/role-play-world/records';
import { person, thing } from './place';

/** Grandmother wants bread from the baker. */
export const town = (figure: (name: string) => string): RolePlayWorld => {
  const objects = [
    person('player', [4, 5], 1),
    person('grandmother', [3, 8], 1, {
      char_name: 'Grandmother',
      has_quest: true,
      start_quest: 'bread',
      dialogue: 'grandmother',
    }),
    person('baker', [3, 13], 1, { char_name: 'Ben', dialogue: 'baker' }),
    person('driver', [4, 2], -1, { char_name: 'Tom', dialogue: 'driver' }),
    person('girl', [7, 6], -1, { char_name: 'Mia', dialogue: 'girl' }),
    person('neighbour', [7, 12], -1, { char_name: 'Rosa', dialogue: 'neighbour' }),
    thing('taxi', [5, 1], [4, 2]),
    thing('cat', [8, 9], [1, 1], { tap_input_name: 'tap' }),
    thing('pond', [0, 3], [3, 2], { tap_input_name: 'tap', tapInputName: 'tap' }),
  ];
  return {
    environment: {
      resource_id: 'map',
      grid: { x: 10, y: 18 },
      grid_margin: { left: 1, right: 1, top: 2, bottom: 2 },
      color: '#9ADB8F',
    },
    playable_character: 'player',
    assets: [
      { resource_id: 'map', url: figure('map-town'), aspect_ratio: 12 / 22 },
      ...objects.map(({ resource_id, is_turning }) => ({
        resource_id,
        url: figure(resource_id),
        type: is_turning ? 'character' : 'prop',
        state_machine: is_turning ? 'person' : 'thing',
        stateMachine: is_turning ? 'person' : 'thing',
      })),
    ],
    objects,
    input: [
      { name: 'run', type: 'boolean' },
      { name: 'direction', type: 'number' },
    ],
    character_config: {
      run: 'run',
      downState: { name: 'direction', value: 0 },
      rightState: { name: 'direction', value: 1 },
      leftState: { name: 'direction', value: 2 },
      upState: { name: 'direction', value: 3 },
    },
    quests: {
      quests: {
        bread: {
          stages: [
            { resource_id: 'grandmother', dialogue: 'ask-bread' },
            { resource_id: 'baker', dialogue: 'order-bread' },
            { resource_id: 'grandmother', dialogue: 'bring-bread' },
          ],
          completionPopup: {
            conditions: [
              {
                condition: 'default',
                title: 'Bà đã có bánh mì!',
                choices: [{ text: 'Chơi tiếp', action: 'closePopup' }],
              },
            ],
          },
        },
      },
    },
    dialogues: {
      dialogues: {
        'ask-bread': {
          conditions: [
            {
              condition: 'default',
              stages: [
                {
                  message: [
                    { text: 'Good morning, dear!', text_translate: 'Chào buổi sáng, cháu yêu!' },
                    {
                      text: 'I want some bread. Can you help me?',
                      text_translate: 'Bà muốn mua ít bánh mì. Cháu giúp bà nhé?',
                    },
                  ],
                  choices: [{ text: 'Sure!', nextStage: 1 }, { text: 'Sorry, not now.' }],
                },
                { message: [{ text: 'Thank you! Go to Ben.' }], onComplete: 'advanceQuest' },
              ],
            },
          ],
        },
        'order-bread': {
          conditions: [
            {
              condition: 'default',
              stages: [
                {
                  message: [{ text: 'Hello! What would you like?' }],
                  open_function: 'check_speak_asr',
                  asr_text: 'I would like some bread, please.',
                  choices: [
                    { score: { start: 0, end: 49 }, nextStage: 1 },
                    { score: { start: 50, end: 79 }, nextStage: 2 },
                    { score: { start: 80, end: 100 }, nextStage: 2 },
                  ],
                },
                { message: [{ text: 'Sorry, say it again, please.' }], nextStage: 0 },
                { message: [{ text: 'Here you are!' }], onComplete: 'advanceQuest' },
              ],
            },
          ],
        },
        'bring-bread': {
          conditions: [
            {
              condition: 'default',
              stages: [{ message: [{ text: 'Thank you so much!' }], onComplete: 'questCompleted' }],
            },
          ],
        },
        ...Object.fromEntries(
          ['grandmother', 'baker', 'driver', 'girl', 'neighbour'].map((who) => [
            who,
            {
              conditions: [
                { condition: 'default', stages: [{ message: [{ text: 'Nice to see you!' }] }] },
              ],
            },
          ]),
        ),
      },
    },
  };
};
