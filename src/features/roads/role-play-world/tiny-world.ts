import type { RolePlayWorld } from './records';

/** A small world for tests. The learner starts in the lower left corner, and Ann asks them to go to Ben. */
export const tinyWorld: RolePlayWorld = {
  environment: { grid: { x: 5, y: 5 } },
  playable_character: 'me',
  assets: [
    { resource_id: 'ann', type: 'character' },
    { resource_id: 'ben', type: 'character' },
    { resource_id: 'bell', type: 'prop' },
  ],
  objects: [
    { resource_id: 'me', layout: { position: { x: 0, y: 0 } } },
    {
      resource_id: 'ann',
      char_name: 'Ann',
      has_quest: true,
      start_quest: 'visit',
      dialogue: 'small-talk',
      layout: {
        position: { x: 2, y: 3 },
        tap_collision_points: [{ x: 0, y: 0 }],
        path_collision_points: [{ x: 0, y: 0 }],
      },
    },
    {
      resource_id: 'ben',
      char_name: 'Ben',
      dialogue: 'small-talk',
      layout: { position: { x: 4, y: 4 }, tap_collision_points: [{ x: 0, y: 0 }] },
    },
    {
      resource_id: 'bell',
      tap_input_name: 'ring',
      stateMachine: 'bell',
      layout: { position: { x: 4, y: 0 }, tap_collision_points: [{ x: 0, y: 0 }] },
    },
  ],
  quests: {
    quests: {
      visit: {
        stages: [
          { resource_id: 'ann', dialogue: 'ask' },
          { resource_id: 'ben', dialogue: 'arrive' },
        ],
        completionPopup: {
          conditions: [
            { condition: 'default', title: 'Done' },
            { condition: 'won', title: 'Won' },
          ],
        },
      },
      return: {
        stages: [{ resource_id: 'ann', dialogue: 'small-talk' }],
        trigger: { effectApplied: 'visited' },
      },
    },
  },
  dialogues: {
    dialogues: {
      ask: {
        conditions: [
          {
            condition: 'default',
            stages: [
              {
                message: [{ text: 'Hi!' }, { text: 'Will you visit Ben?' }],
                choices: [{ text: 'Yes', nextStage: 1 }, { text: 'No' }],
              },
              { message: [{ text: 'Thank you.' }], onComplete: 'advanceQuest' },
            ],
          },
        ],
      },
      arrive: {
        conditions: [
          {
            condition: 'default',
            stages: [
              {
                message: [{ text: 'Hello!' }],
                onComplete: 'questCompleted',
                effects: { visited: true },
              },
            ],
          },
        ],
      },
      'small-talk': {
        conditions: [
          { condition: 'default', stages: [{ message: [{ text: 'Nice weather.' }] }] },
          { condition: 'visited', stages: [{ message: [{ text: 'Ben is happy.' }] }] },
        ],
      },
    },
  },
};
