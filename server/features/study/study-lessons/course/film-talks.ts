/*
 * Holds the scripts of the video lessons as plain data, which `film` turns into one film and its
 * questions. It finds a talk by the lesson's English title, so a renamed lesson needs the same
 * change to its key here, or it gets no film step. The film plays the opening, then each question
 * followed by the replies to all its answers, then the closing. Times follow from that order, so
 * moving an entry moves its shot. Shots are located by object identity, so each must be its own
 * array: one array used twice would get the time of its first use.
 */
import type { Sentence } from '../../../../course/content/types';
import type { TalkPlace } from '../../../../course/lesson-media';

/**
 * One shot of a film: the thing that is shown on the table, the sentence that is said, and the place if it
 * isn't the talk's usual one.
 */
export type Shot = [thing: string, sentence: string, place?: TalkPlace];

/**
 * `place` applies to shots that name none: the weather talk is set at noon, but its opening says
 * "morning". With two questions of two answers, a talk has 1 + 2 × 3 + 1 = 8 shots, or 28 seconds
 * at 3500 ms each. The first question's intro then runs from 0 to 6700 ms, as it includes the
 * opening, and its replies start at 7000 and 10500. The closing starts at 24500. Its times are
 * attached to the last question, so a talk needs at least one question for its closing to be
 * played as an outro.
 */
interface FilmTalk {
  place: TalkPlace;
  opening: Shot;
  questions: { ask: Shot; meaning: string; answers: [said: Sentence, reply: Shot][] }[];
  closing: Shot;
}

/**
 * The talks of the video lessons, by the lessons' English titles. The learner's answer only changes the next
 * reply. After that, the talk continues in the same way.
 */
export const filmTalks: Record<string, FilmTalk> = {
  'Good morning!': {
    place: 'morning',
    opening: ['waving-hand', "Good morning! I'm Emma."],
    questions: [
      {
        ask: ['globe-showing-asia-australia', 'Where are you from?'],
        meaning: 'Bạn đến từ đâu?',
        answers: [
          [
            ["I'm from a big city.", 'Mình đến từ một thành phố lớn.'],
            ['cityscape', 'Wow! I love big cities.'],
          ],
          [
            ["I'm from a small town.", 'Mình đến từ một thị trấn nhỏ.'],
            ['house-with-garden', 'Nice! Small towns are quiet.'],
          ],
        ],
      },
      {
        ask: ['hot-beverage', 'Do you like coffee?'],
        meaning: 'Bạn có thích cà phê không?',
        answers: [
          [
            ['Yes, I love it.', 'Có, mình rất thích.'],
            ['hot-beverage', "Me too! Let's have a coffee."],
          ],
          [
            ['No, not really.', 'Không, mình không thích lắm.'],
            ['teapot', "Then let's have some tea."],
          ],
        ],
      },
    ],
    closing: ['handshake', "I'm happy to meet you!"],
  },

  'See you around!': {
    place: 'noon',
    opening: ['potted-plant', "Hello! It's good to see you."],
    questions: [
      {
        ask: ['bouquet', 'How are you today?'],
        meaning: 'Hôm nay bạn thế nào?',
        answers: [
          [
            ['Not too bad, thanks.', 'Cũng ổn, cảm ơn bạn.'],
            ['thumbs-up', "I'm happy to hear that!"],
          ],
          [
            ["I'm a little tired.", 'Mình hơi mệt.'],
            ['bed', 'Oh no! Go to bed early tonight.'],
          ],
        ],
      },
      {
        ask: ['house', 'How is your family?'],
        meaning: 'Gia đình bạn thế nào?',
        answers: [
          [
            ["They're all fine, thanks.", 'Cả nhà mình đều khoẻ, cảm ơn bạn.'],
            ['shortcake', 'Great! This cake is for them.'],
          ],
          [
            ['My mother has a cold.', 'Mẹ mình bị cảm.'],
            ['teapot', 'Oh no! Give her some hot tea.'],
          ],
        ],
      },
    ],
    closing: ['waving-hand', 'See you around!'],
  },

  'How is the weather?': {
    place: 'noon',
    opening: ['hot-beverage', 'Good morning, everyone.', 'morning'],
    questions: [
      {
        ask: ['mobile-phone', 'How is the weather?', 'showers'],
        meaning: 'Thời tiết thế nào?',
        answers: [
          [
            ["It's sunny.", 'Trời nắng.'],
            ['soccer-ball', "Let's play football."],
          ],
          [
            ["It's raining.", 'Trời đang mưa.'],
            ['umbrella', 'Take your umbrella.', 'rain'],
          ],
        ],
      },
      {
        ask: ['laptop', 'Are you busy now?'],
        meaning: 'Bây giờ bạn có bận không?',
        answers: [
          [
            ["No, I'm free.", 'Không, mình đang rảnh.'],
            ['steaming-bowl', "I'm hungry. Let's eat!"],
          ],
          [
            ["Yes, I'm busy.", 'Có, mình đang bận.'],
            ['movie-camera', 'See you this evening.', 'night'],
          ],
        ],
      },
    ],
    closing: ['waving-hand', 'Goodbye, see you later!', 'night'],
  },

  'Taste it!': {
    place: 'kitchen',
    opening: ['bowl-with-spoon', "Let's make some soup!"],
    questions: [
      {
        ask: ['open-book', 'What do we do first?'],
        meaning: 'Đầu tiên mình làm gì nhỉ?',
        answers: [
          [
            ['First, chop the onions.', 'Đầu tiên, thái hành tây nhé.'],
            ['onion', 'Oh no, onions make me cry!'],
          ],
          [
            ['First, cut the chicken.', 'Đầu tiên, thái thịt gà nhé.'],
            ['kitchen-knife', 'Pass me the knife, please.'],
          ],
        ],
      },
      {
        ask: ['spoon', 'Taste it! Is it good?'],
        meaning: 'Nếm thử xem! Có ngon không?',
        answers: [
          [
            ['It needs more salt.', 'Hơi nhạt, thêm muối đi.'],
            ['salt', 'OK, here is some salt.'],
          ],
          [
            ["Yes, it's so good!", 'Có, ngon quá!'],
            ['thumbs-up', "Great! You're a good cook."],
          ],
        ],
      },
    ],
    closing: ['pot-of-food', "Dinner is ready! Let's eat!"],
  },

  'No spoilers, please!': {
    place: 'cinema',
    opening: ['clapper-board', 'I saw a great film last night!'],
    questions: [
      {
        ask: ['film-frames', 'Do you want to know the ending?'],
        meaning: 'Bạn có muốn biết cái kết không?',
        answers: [
          [
            ['No spoilers, please!', 'Đừng kể trước nhé!'],
            ['speak-no-evil-monkey', "OK, I won't say a word."],
          ],
          [
            ['Yes! How does it end?', 'Có! Phim kết thúc thế nào?'],
            ['dog', 'The little dog comes home.'],
          ],
        ],
      },
      {
        ask: ['popcorn', 'Shall we see a new one tonight?'],
        meaning: 'Tối nay mình cùng xem một phim mới nhé?',
        answers: [
          [
            ["Sure! What's it about?", 'Được chứ! Phim nói về gì vậy?'],
            ['rocket', "It's about a trip to the moon."],
          ],
          [
            ["Sorry, I'm busy tonight.", 'Xin lỗi, tối nay mình bận rồi.'],
            ['spiral-calendar', "Then let's go on Sunday."],
          ],
        ],
      },
    ],
    closing: ['admission-tickets', "I'll buy your ticket!"],
  },

  'How was your weekend?': {
    place: 'morning',
    opening: ['hot-beverage', "Good morning! It's Monday again."],
    questions: [
      {
        ask: ['spiral-calendar', 'How was your weekend?'],
        meaning: 'Cuối tuần của bạn thế nào?',
        answers: [
          [
            ['Great! I went to the beach.', 'Tuyệt lắm! Mình đã đi biển.'],
            ['beach-with-umbrella', 'Lucky you! I love the sea.'],
          ],
          [
            ['Quiet. I stayed at home.', 'Yên tĩnh thôi. Mình ở nhà.'],
            ['couch-and-lamp', 'Nice! Home is the best place.'],
          ],
        ],
      },
      {
        ask: ['glowing-star', 'What was the best part?'],
        meaning: 'Điều vui nhất là gì?',
        answers: [
          [
            ['The best part was the food.', 'Vui nhất là đồ ăn.'],
            ['steaming-bowl', "Yum! Now I'm hungry."],
          ],
          [
            ['I slept until ten.', 'Mình được ngủ đến mười giờ.'],
            ['bed', 'Lovely! I need more sleep.'],
          ],
        ],
      },
    ],
    closing: ['waving-hand', 'Have a great week!'],
  },

  'Enjoy your stay!': {
    place: 'reception',
    opening: ['bellhop-bell', 'Welcome to the Palm Hotel!'],
    questions: [
      {
        ask: ['laptop', 'Do you have a reservation?'],
        meaning: 'Quý khách có đặt phòng trước không ạ?',
        answers: [
          [
            ['Yes, I have a reservation.', 'Có, tôi có đặt phòng trước.'],
            ['key', "Thank you. Here's your key."],
          ],
          [
            ['No. Do you have any rooms left?', 'Không. Khách sạn còn phòng không?'],
            ['bed', 'Yes, we have one room left.'],
          ],
        ],
      },
      {
        ask: ['bellhop-bell', 'Can I help you with anything else?'],
        meaning: 'Quý khách cần gì thêm không ạ?',
        answers: [
          [
            ['What time is breakfast?', 'Mấy giờ có bữa sáng?'],
            ['croissant', 'Breakfast is from seven to ten.'],
          ],
          [
            ['Could someone take my bag up?', 'Mang hành lý lên giúp tôi được không?'],
            ['luggage', 'Of course. Leave it with me.'],
          ],
        ],
      },
    ],
    closing: ['palm-tree', 'Enjoy your stay!'],
  },

  'Good morning, everyone!': {
    place: 'office',
    opening: ['hot-beverage', 'Good morning, everyone!'],
    questions: [
      {
        ask: ['briefcase', 'Is this your first day here?'],
        meaning: 'Hôm nay là ngày đầu của bạn ở đây à?',
        answers: [
          [
            ["Yes, and I'm a bit nervous.", 'Ừ, mình hơi hồi hộp.'],
            ['office-building', 'Relax, let me show you around.'],
          ],
          [
            ["Yes, I can't wait to start!", 'Ừ, mình háo hức muốn bắt đầu lắm!'],
            ['laptop', "Great! Here's your laptop."],
          ],
        ],
      },
      {
        ask: ['speech-balloon', 'Do you have any questions?'],
        meaning: 'Bạn có câu hỏi nào không?',
        answers: [
          [
            ['Who should I ask about my badge?', 'Thẻ nhân viên thì mình hỏi ai?'],
            ['identification-card', 'Ask Kate at the front desk.'],
          ],
          [
            ['Where do you all have lunch?', 'Mọi người thường ăn trưa ở đâu?'],
            ['sandwich', 'We eat at the cafe downstairs.'],
          ],
        ],
      },
    ],
    closing: ['party-popper', 'Welcome to the team!'],
  },
};
