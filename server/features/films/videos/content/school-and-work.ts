import type { Film } from '../film';

export const schoolAndWork: Film[] = [
  {
    id: 1,
    name: 'A good question',
    level: 'A1',
    topic: 2,
    lines: [
      {
        scene: 'classroom',
        who: 'man',
        en: 'Excuse me, I have a question.',
        vi: 'Thưa cô, em có câu hỏi ạ.',
      },
      {
        who: 'woman',
        en: 'Yes? Is it about the book?',
        vi: 'Em hỏi đi. Về quyển sách à?',
      },
      {
        who: 'man',
        en: 'No. When is lunch?',
        vi: 'Dạ không. Mấy giờ thì ăn trưa ạ?',
      },
      {
        who: 'woman',
        en: "Good question. I'm hungry too!",
        vi: 'Hỏi hay lắm. Cô cũng đói rồi!',
      },
    ],
  },
  {
    id: 6,
    name: 'Late again',
    level: 'A2',
    topic: 2,
    lines: [
      {
        scene: 'late',
        who: 'woman',
        en: "You're late again. What happened?",
        vi: 'Em lại đi muộn rồi. Có chuyện gì thế?',
        ipa: '/jɔː leɪt əˈɡen wɒt ˈhæpənd/',
        stress: ['late', 'happened'],
      },
      {
        who: 'man',
        en: 'Sorry! I saw a sign near the school.',
        vi: 'Em xin lỗi cô! Em thấy một tấm biển gần trường.',
        ipa: '/ˈsɒri aɪ sɔː ə saɪn nɪə ðə skuːl/',
        stress: ['Sorry', 'sign', 'school'],
      },
      {
        who: 'woman',
        en: 'A sign? What did it say?',
        vi: 'Tấm biển à? Nó ghi gì?',
        ipa: '/ə saɪn wɒt dɪd ɪt seɪ/',
        stress: ['sign', 'say'],
      },
      {
        scene: 'road sign',
        who: 'man',
        en: 'School ahead. Please go slow!',
        vi: 'Phía trước là trường học. Xin đi chậm lại!',
        ipa: '/skuːl əˈhed pliːz ɡəʊ sləʊ/',
        stress: ['School', 'slow'],
      },
    ],
    dub: {
      category: 3,
      question: {
        question: 'Tấm biển ghi gì?',
        answer_1: 'Xin đi chậm lại',
        answer_2: 'Hôm nay nghỉ học',
      },
    },
  },
  {
    id: 12,
    name: 'Under pressure',
    level: 'C1',
    topic: 2,
    lines: [
      {
        scene: 'interview',
        who: 'woman',
        en: 'It says here that you work well under pressure.',
        vi: 'Hồ sơ ghi là bạn làm việc tốt dưới áp lực.',
        ipa: '/ɪt sez hɪə ðət juː wɜːk wel ˈʌndə ˈpreʃə/',
        stress: ['well', 'pressure'],
      },
      {
        who: 'man',
        en: 'Absolutely. I once wrote a whole report overnight.',
        vi: 'Vâng, chắc chắn rồi. Có lần tôi viết xong cả bản báo cáo chỉ trong một đêm.',
        ipa: '/ˌæbsəˈluːtli aɪ wʌns rəʊt ə həʊl rɪˈpɔːt ˌəʊvəˈnaɪt/',
        stress: ['Absolutely', 'whole', 'overnight'],
      },
      {
        who: 'woman',
        en: 'Impressive! How long had you been given?',
        vi: 'Ấn tượng đấy! Bạn được giao trong bao lâu?',
        ipa: '/ɪmˈpresɪv haʊ lɒŋ həd juː biːn ˈɡɪvn/',
        stress: ['Impressive', 'long', 'given'],
      },
      {
        who: 'man',
        en: 'Roughly six months.',
        vi: 'Khoảng sáu tháng ạ.',
        ipa: '/ˈrʌfli sɪks mʌnθs/',
        stress: ['six', 'months'],
      },
    ],
    dub: {
      category: 3,
      question: {
        question: 'Anh ấy viết bản báo cáo trong bao lâu?',
        answer_1: 'Một đêm',
        answer_2: 'Sáu tháng',
      },
    },
  },
];
