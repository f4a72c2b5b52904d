import type { Film } from '../film';

export const travel: Film[] = [
  {
    id: 9,
    name: 'A taxi to the airport',
    level: 'B1',
    topic: 4,
    lines: [
      {
        scene: 'taxi',
        who: 'woman',
        en: 'To the airport, please. I’m late!',
        vi: 'Cho tôi ra sân bay. Tôi muộn rồi!',
        ipa: '/tə ði ˈeəpɔːt pliːz aɪm leɪt/',
        stress: ['airport', 'late'],
      },
      {
        who: 'man',
        en: 'No problem. When is your flight?',
        vi: 'Không sao. Mấy giờ chị bay?',
        ipa: '/nəʊ ˈprɒbləm wen ɪz jɔː flaɪt/',
        stress: ['problem', 'flight'],
      },
      {
        who: 'woman',
        en: 'At nine. Please drive fast!',
        vi: 'Chín giờ. Anh chạy nhanh giúp tôi!',
        ipa: '/ət naɪn pliːz draɪv fɑːst/',
        stress: ['nine', 'fast'],
      },
      {
        who: 'man',
        en: 'Can I see your ticket?',
        vi: 'Cho tôi xem vé được không?',
        ipa: '/kən aɪ siː jɔː ˈtɪkɪt/',
        stress: ['see', 'ticket'],
      },
      {
        scene: 'ticket',
        who: 'woman',
        en: 'Sure. Here it is.',
        vi: 'Được chứ. Đây ạ.',
        ipa: '/ʃɔː hɪər ɪt ɪz/',
        stress: ['Sure', 'Here'],
      },
      {
        who: 'man',
        en: 'But your flight is on Friday.',
        vi: 'Nhưng thứ Sáu chị mới bay mà.',
        ipa: '/bʌt jɔː flaɪt ɪz ɒn ˈfraɪdeɪ/',
        stress: ['flight', 'Friday'],
      },
      {
        scene: 'taxi',
        who: 'woman',
        en: 'Oh no! What day is it today?',
        vi: 'Ôi không! Hôm nay là thứ mấy?',
        ipa: '/əʊ nəʊ wɒt deɪ ɪz ɪt təˈdeɪ/',
        stress: ['day', 'today'],
      },
      {
        who: 'man',
        en: 'Thursday. Shall we go home?',
        vi: 'Thứ Năm. Mình quay về nhà nhé?',
        ipa: '/ˈθɜːzdeɪ ʃæl wiː ɡəʊ həʊm/',
        stress: ['Thursday', 'home'],
      },
    ],
    dub: {
      category: 1,
      question: {
        question: 'Cô ấy bay vào thứ mấy?',
        answer_1: 'Thứ Sáu',
        answer_2: 'Thứ Năm',
      },
    },
  },
  {
    id: 10,
    name: 'The sea view',
    level: 'B1',
    topic: 4,
    lines: [
      {
        scene: 'reception',
        who: 'man',
        en: 'Excuse me. I paid for a sea view.',
        vi: 'Xin lỗi. Tôi đã trả tiền cho phòng nhìn ra biển.',
      },
      {
        who: 'woman',
        en: 'Is something wrong with your room?',
        vi: 'Phòng của anh có vấn đề gì ạ?',
      },
      {
        who: 'man',
        en: 'Yes. I can only see a wall!',
        vi: 'Có. Tôi chỉ nhìn thấy mỗi bức tường!',
      },
      {
        scene: 'sea view',
        who: 'woman',
        en: "Look again. There's a picture of the sea on it.",
        vi: 'Anh nhìn lại xem. Trên tường có bức tranh biển mà.',
      },
    ],
  },
  {
    id: 11,
    name: 'Two lost people',
    level: 'B2',
    topic: 4,
    lines: [
      {
        scene: 'lost',
        who: 'woman',
        en: 'Excuse me, could you tell me the way to the old bridge?',
        vi: 'Xin lỗi, anh chỉ giúp tôi đường đến cây cầu cũ được không?',
      },
      {
        who: 'man',
        en: "I'm afraid I'm lost as well.",
        vi: 'Tôi e là tôi cũng đang bị lạc.',
      },
      {
        who: 'woman',
        en: "But you've got a map in your hand!",
        vi: 'Nhưng anh đang cầm bản đồ kia mà!',
      },
      {
        scene: 'zoo map',
        who: 'man',
        en: "That's the problem. It's a map of the zoo.",
        vi: 'Vấn đề là ở đó. Đây là bản đồ sở thú.',
      },
    ],
  },
];
