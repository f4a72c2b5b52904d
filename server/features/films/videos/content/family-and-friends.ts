import type { Film } from '../film';

export const familyAndFriends: Film[] = [
  {
    id: 2,
    name: 'My new guitar',
    level: 'A1',
    topic: 3,
    lines: [
      {
        scene: 'guitar',
        who: 'woman',
        en: 'Is that your guitar?',
        vi: 'Đàn ghi-ta của cậu à?',
      },
      {
        who: 'man',
        en: "Yes! I'm into music.",
        vi: 'Ừ! Mình mê âm nhạc lắm.',
      },
      {
        who: 'woman',
        en: 'Can you play a song for me?',
        vi: 'Cậu đàn cho mình nghe một bài được không?',
      },
      {
        who: 'man',
        en: 'No. But I look great with it!',
        vi: 'Không. Nhưng mình cầm nó trông ngầu mà!',
      },
    ],
  },
  {
    id: 7,
    name: 'Where is my phone?',
    level: 'A1',
    topic: 3,
    lines: [
      {
        scene: 'on the phone',
        who: 'woman',
        en: "Hello, Nam. I can't find my phone.",
        vi: 'Nam à, bà không thấy điện thoại đâu cả.',
        ipa: '/həˈləʊ næm aɪ kɑːnt faɪnd maɪ fəʊn/',
        stress: ['Hello', 'find', 'phone'],
      },
      {
        who: 'man',
        en: 'Is it in your bag?',
        vi: 'Nó có trong túi không bà?',
        ipa: '/ɪz ɪt ɪn jɔː bæɡ/',
        stress: ['bag'],
      },
      {
        who: 'woman',
        en: "No, and it's not on the table.",
        vi: 'Không, trên bàn cũng không có.',
        ipa: '/nəʊ ænd ɪts nɒt ɒn ðə ˈteɪbl/',
        stress: ['not', 'table'],
      },
      {
        who: 'man',
        en: 'Grandma, what is in your hand?',
        vi: 'Bà ơi, bà đang cầm gì trên tay vậy?',
        ipa: '/ˈɡrænmɑː wɒt ɪz ɪn jɔː hænd/',
        stress: ['what', 'hand'],
      },
      {
        who: 'woman',
        en: "Oh! It's my phone.",
        vi: 'Ồ! Điện thoại của bà đây mà.',
        ipa: '/əʊ ɪts maɪ fəʊn/',
        stress: ['phone'],
      },
    ],
    dub: {
      category: 2,
      question: {
        question: 'Điện thoại của bà ở đâu?',
        answer_1: 'Trên tay bà',
        answer_2: 'Trong túi',
      },
    },
  },
  {
    id: 8,
    name: 'Who ate my cake?',
    level: 'A2',
    topic: 3,
    lines: [
      {
        scene: 'empty plate',
        who: 'woman',
        en: 'What happened to my cake?',
        vi: 'Bánh của chị đâu mất rồi?',
        ipa: '/wɒt ˈhæpənd tə maɪ keɪk/',
        stress: ['What', 'cake'],
      },
      {
        who: 'man',
        en: 'I don’t know. Maybe the cat?',
        vi: 'Em không biết. Chắc là con mèo?',
        ipa: '/aɪ dəʊnt nəʊ ˈmeɪbi ðə kæt/',
        stress: ['know', 'cat'],
      },
      {
        who: 'woman',
        en: 'There is chocolate on your nose.',
        vi: 'Mũi em dính sô-cô-la kìa.',
        ipa: '/ðeər ɪz ˈtʃɒklət ɒn jɔː nəʊz/',
        stress: ['chocolate', 'nose'],
      },
      {
        scene: 'cat',
        who: 'man',
        en: 'Yes. The cat gave me some!',
        vi: 'Vâng. Con mèo cho em một miếng!',
        ipa: '/jes ðə kæt ɡeɪv miː sʌm/',
        stress: ['cat', 'gave'],
      },
    ],
    dub: {
      category: 2,
      question: {
        question: 'Trên mũi cậu em có gì?',
        answer_1: 'Sô-cô-la',
        answer_2: 'Kem',
      },
    },
  },
];
