import type { FunFacts, PhraseEntry } from './types';

export const phrases: Record<string, PhraseEntry> = {
  'Good morning': {
    meaning: 'Chào buổi sáng',
    pronunciation: '/ɡʊd ˈmɔːnɪŋ/',
    mixed: 'Vừa ngủ dậy, mình xuống bếp và nói good morning với mẹ.',
    heard: ['Good morning, Mom!', 'Chào buổi sáng, mẹ ơi!'],
    misused: ['It is midnight. Good morning!', 'Nửa đêm rồi. Chào buổi sáng!'],
    talk: {
      cue: 'Wake up, it is seven!',
      reply: ['Good morning, Dad!', 'Chào buổi sáng, bố ơi!'],
      wrong: ['It is my book.', 'I am from Hue.'],
    },
  },
  'Thank you': {
    meaning: 'Cảm ơn',
    pronunciation: '/ˈθæŋk juː/',
    mixed: 'Được bà tặng quà, mình lễ phép nói thank you.',
    heard: ['Thank you for the gift.', 'Cảm ơn vì món quà.'],
    misused: ['My name is thank you.', 'Tên mình là cảm ơn.'],
    talk: {
      cue: 'This cake is for you.',
      reply: ['Oh, thank you so much!', 'Ôi, cảm ơn nhiều nhé!'],
      wrong: ['My name is Lan.', 'He is my father.'],
    },
  },
  'See you later': {
    meaning: 'Hẹn gặp lại',
    pronunciation: '/ˌsiː juː ˈleɪtə/',
    mixed: 'Ra khỏi nhà đi học, mình vẫy tay: see you later!',
    heard: ['Goodbye, see you later!', 'Tạm biệt, hẹn gặp lại!'],
    misused: ['I eat see you later.', 'Mình ăn hẹn gặp lại.'],
    talk: {
      cue: 'I have to go now.',
      reply: ['OK, see you later!', 'Ừ, hẹn gặp lại!'],
      wrong: ['Hello, I am Nam.', 'I have two sisters.'],
    },
  },

  'Please come in': {
    meaning: 'Mời bạn vào',
    pronunciation: '/pliːz kʌm ˈɪn/',
    mixed: 'Khách bấm chuông, mình mở cửa và nói: please come in.',
    heard: ['Hello, please come in.', 'Xin chào, mời bạn vào.'],
    misused: ['Go away and please come in.', 'Đi đi và mời bạn vào.'],
    talk: {
      cue: 'Hi! I am at your door.',
      reply: ['Oh, please come in!', 'Ồ, mời bạn vào!'],
      wrong: ['I like rice.', 'It is ten dollars.'],
    },
  },
  'Make yourself at home': {
    meaning: 'Cứ tự nhiên nhé',
    pronunciation: '/meɪk jəˈself ət həʊm/',
    mixed: 'Thấy khách còn ngại ngùng, mẹ cười bảo: make yourself at home.',
    heard: ['Please make yourself at\u00a0home.', 'Bạn cứ tự nhiên như ở nhà nhé.'],
    misused: ['I buy a make yourself at home.', 'Mình mua một cái cứ tự nhiên nhé.'],
    talk: {
      cue: 'Can I sit on your sofa?',
      reply: ['Sure, make yourself at home.', 'Được chứ, cứ tự nhiên nhé.'],
      wrong: ['I am nine years old.', 'It is Monday today.'],
    },
  },
  'Close the door': {
    meaning: 'Đóng cửa lại',
    pronunciation: '/kləʊz ðə dɔː/',
    mixed: 'Gió lùa vào lạnh quá, bạn close the door giúp mình nhé.',
    heard: ['Please close the door.', 'Bạn đóng cửa lại giúp mình nhé.'],
    misused: ['Close the door so it is open.', 'Đóng cửa lại để cửa mở.'],
    talk: {
      cue: 'The wind is so cold!',
      reply: ["Let's close the door.", 'Mình đóng cửa lại nhé.'],
      wrong: ['Nice to meet you.', 'She is my sister.'],
    },
  },

  "I'm hungry": {
    meaning: 'Mình đói rồi',
    pronunciation: '/aɪm ˈhʌŋɡri/',
    mixed: "I'm hungry, từ sáng đến giờ chưa có gì vào bụng.",
    heard: ["I'm hungry. Let's eat!", 'Mình đói rồi. Ăn thôi!'],
    misused: ["I'm hungry because I'm full.", 'Mình đói rồi vì mình no.'],
    talk: {
      cue: 'Do you want lunch now?',
      reply: ["Yes, I'm hungry.", 'Có, mình đói rồi.'],
      wrong: ['Yes, it is blue.', 'No, he is a doctor.'],
    },
  },
  'It tastes great': {
    meaning: 'Món này ngon tuyệt',
    pronunciation: '/ɪt teɪsts ɡreɪt/',
    mixed: 'Nếm xong thìa đầu tiên, Nam giơ ngón cái khen: it tastes great!',
    heard: ['Try this, it tastes great.', 'Thử đi, món này ngon tuyệt.'],
    misused: ['Nice shirt, it tastes great.', 'Áo đẹp đấy, món này ngon tuyệt.'],
    talk: {
      cue: 'How is the soup?',
      reply: ['Wow, it tastes great!', 'Chà, món này ngon tuyệt!'],
      wrong: ['It is ten years old.', 'See you later!'],
    },
  },
  'Enjoy your meal': {
    meaning: 'Chúc ngon miệng',
    pronunciation: '/ɪnˈdʒɔɪ jɔː miːl/',
    mixed: 'Anh phục vụ đặt món lên bàn rồi chúc khách: enjoy your meal.',
    heard: ['Here you are. Enjoy your meal!', 'Của bạn đây. Chúc ngon miệng!'],
    misused: ['Time for bed. Enjoy your meal!', 'Đến giờ ngủ rồi. Chúc ngon miệng!'],
    talk: {
      cue: 'My dinner is here!',
      reply: ['Great, enjoy your meal!', 'Tuyệt, chúc ngon miệng!'],
      wrong: ['Happy birthday to me!', 'Turn left, please.'],
    },
  },

  "I'm into music": {
    meaning: 'Mình mê âm nhạc',
    pronunciation: '/aɪm ˈɪntə ˈmjuːzɪk/',
    mixed: "I'm into music nên đeo tai nghe cả ngày không chán.",
    heard: ["I'm into music and films.", 'Mình mê âm nhạc và phim ảnh.'],
    misused: ["I'm into music, so I hate it.", 'Mình mê âm nhạc nên mình ghét nó.'],
    talk: {
      cue: 'What is your hobby?',
      reply: ['Well… I’m into music.', 'À, mình mê âm nhạc.'],
      wrong: ['It is raining.', 'At seven in the morning.'],
    },
  },
  'In my free time': {
    meaning: 'Lúc rảnh rỗi',
    pronunciation: '/ɪn maɪ friː taɪm/',
    mixed: 'Trong tuần thì bận, còn in my free time mình hay nằm đọc sách.',
    heard: ['I read in my free time.', 'Mình đọc sách lúc rảnh rỗi.'],
    misused: ['My name is in my free time.', 'Tên mình là lúc rảnh rỗi.'],
    talk: {
      cue: 'When do you play football?',
      reply: ['I play in my free time.', 'Mình chơi lúc rảnh rỗi.'],
      wrong: ['It is my guitar.', 'It tastes great.'],
    },
  },
  'How about you?': {
    meaning: 'Còn bạn thì sao?',
    pronunciation: '/haʊ əˈbaʊt juː/',
    mixed: 'Kể xong sở thích của mình, Lan hỏi lại Nam: how about you?',
    heard: ['I like tea. How about you?', 'Mình thích trà. Còn bạn thì sao?'],
    misused: ['Can I buy a how about you?', 'Mình mua một cái còn bạn thì sao nhé?'],
    talk: {
      cue: 'How are you today?',
      reply: ['Fine. How about you?', 'Mình khoẻ. Còn bạn thì sao?'],
      wrong: ['By bus.', 'It is under the table.'],
    },
  },

  'How much is it?': {
    meaning: 'Bao nhiêu tiền vậy?',
    pronunciation: '/haʊ mʌtʃ ɪz ɪt/',
    mixed: 'Chiếc mũ không ghi giá nên mình hỏi người bán: how much is it?',
    heard: ['Nice hat! How much is it?', 'Mũ đẹp quá! Bao nhiêu tiền vậy?'],
    misused: ['It is sunny. How much is it?', 'Trời nắng. Bao nhiêu tiền vậy?'],
    talk: {
      cue: 'This bag is on sale.',
      reply: ['Really? How much is it?', 'Thật à? Bao nhiêu tiền vậy?'],
      wrong: ['I am twenty.', 'Good night, Mom.'],
    },
  },
  'Can I try it on?': {
    meaning: 'Mình mặc thử nhé?',
    pronunciation: '/kæn aɪ traɪ ɪt ɒn/',
    mixed: 'Can I try it on? Mình muốn xem chiếc váy có vừa không.',
    heard: ['Nice dress! Can I try it on?', 'Váy đẹp quá! Mình mặc thử nhé?'],
    misused: ['Nice soup! Can I try it on?', 'Canh ngon quá! Mình mặc thử nhé?'],
    talk: {
      cue: 'This shirt is your size.',
      reply: ['Good. Can I try it on?', 'Tốt quá. Mình mặc thử nhé?'],
      wrong: ['Enjoy your meal!', 'I go by train.'],
    },
  },
  "I'll take it": {
    meaning: 'Mình lấy cái này',
    pronunciation: '/aɪl teɪk ɪt/',
    mixed: "I'll take it, áo vừa quá! Cho mình trả bằng thẻ nhé.",
    heard: ["I love it. I'll take it.", 'Mình thích lắm. Mình lấy cái này.'],
    misused: ["I don't want it. I'll take it.", 'Mình không muốn. Mình lấy cái này.'],
    talk: {
      cue: 'It is only five dollars.',
      reply: ["Great, I'll take it.", 'Tuyệt, mình lấy cái này.'],
      wrong: ['Please come in.', 'My head is big.'],
    },
  },
};

/** Fun facts that are shown in the middle of a phrase lesson, by the level's id. */
export const funFacts: Partial<Record<number, FunFacts>> = {
  2: {
    scene: 'See you later',
    facts: [
      [
        '“Later” là bao giờ?',
        '“See you later” không phải là một cuộc hẹn. Người ta vẫn nói vậy dù chưa biết khi nào sẽ gặp lại nhau.',
      ],
      [
        'Lời tạm biệt của cá sấu',
        'Trẻ em nói tiếng Anh hay đùa cho vần: “See you later, alligator!” Bạn đáp lại: “In a while, crocodile!”',
      ],
    ],
  },
  4: {
    scene: 'house',
    facts: [
      [
        '“House” hay “home”?',
        '“House” là ngôi nhà có tường và mái. “Home” là nơi bạn thấy mình thuộc về, dù chỉ là một căn phòng nhỏ.',
      ],
    ],
  },
  8: {
    scene: 'Enjoy your meal',
    facts: [
      [
        'Bữa sáng “phá” cái gì?',
        '“Breakfast” ghép từ “break” (phá) và “fast” (sự nhịn ăn): bữa ăn chấm dứt một đêm dài nhịn đói.',
      ],
    ],
  },
  10: {
    scene: 'football',
    facts: [
      [
        '“Football” hay “soccer”?',
        'Người Anh gọi bóng đá là “football”. Người Mỹ gọi là “soccer”, vì “football” của họ là môn bóng bầu dục.',
      ],
    ],
  },
  14: {
    scene: 'buy',
    facts: [
      [
        'Đi mua… cửa sổ?',
        '“Window shopping” không phải là đi mua cửa sổ, mà là dạo phố ngắm hàng qua ô kính và chẳng mua gì cả.',
      ],
    ],
  },
};
