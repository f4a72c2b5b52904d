import type { SentenceEntry } from './types';

/**
 * Sentences of the communication road's first stage, and "This is my mother", which only the vocabulary road
 * teaches. The keys are the English titles of their lessons.
 */
export const firstSentences: Record<string, SentenceEntry> = {
  'Nice to meet you!': {
    ipa: '/naɪs tə miːt juː/',
    scene: 'meet',
    cue: ["Hi! I'm Emma.", 'Chào bạn! Mình là Emma.'],
    variant: ["I'm happy to meet you.", 'Mình rất vui khi được gặp bạn.'],
    isAlike: true,
    word: ['meet', '/miːt/', 'động từ', 'gặp'],
    mixed: 'Chiều nay chúng mình hẹn meet nhau ở công viên.',
    extension: {
      ideas: [
        {
          role: 'Nói bạn đến từ đâu',
          question: 'Where are you from?',
          answer: ["I'm <hide>from</hide> Vietnam", 'Mình đến từ Việt Nam'],
        },
        {
          role: 'Thêm một lời thân thiện',
          question: 'How do you feel?',
          answer: ["I'm happy to <hide>meet you.</hide>", 'mình rất vui khi được gặp bạn.'],
        },
      ],
      link: ['and', 'và'],
    },
  },
  'Where are you from?': {
    ipa: '/weər ə juː frɒm/',
    scene: 'travel',
    cue: ["I'm new here.", 'Mình mới đến đây.'],
    variant: ['Where do you come from?', 'Bạn từ đâu đến?'],
    isAlike: true,
    word: ['from', '/frɒm/', 'giới từ', 'từ (nơi nào)'],
    order: ['come from', 'from come', 'V+Giới từ'],
  },

  "I'm a student": {
    ipa: '/aɪm ə ˈstjuːdnt/',
    scene: 'learn',
    cue: ['What do you do?', 'Bạn làm nghề gì?'],
    variant: ['I’m a new student.', 'Mình là sinh viên mới.'],
    word: ['student', '/ˈstjuːdnt/', 'danh từ', 'sinh viên'],
    pattern: {
      en: ["I'm a", 'N'],
      vi: ['Mình là', 'ai đó'],
      setting: 'Nam vừa làm quen với Emma.',
      need: 'Nam muốn biết Emma _làm nghề gì_',
      tip: 'Đừng quên _a_ trước tên nghề nhé!',
    },
    extension: {
      ideas: [
        {
          role: 'Nói bạn làm nghề gì',
          question: 'What do you do?',
          answer: ["I'm a <hide>student</hide>", 'Mình là sinh viên'],
        },
        {
          role: 'Kể việc bạn thường làm',
          question: 'Where do you go every day?',
          answer: ['I go to <hide>school</hide> every day.', 'ngày nào mình cũng đến trường.'],
        },
      ],
      link: ['so', 'nên'],
    },
  },
  'I live in Hanoi': {
    ipa: '/aɪ lɪv ɪn hæˈnɔɪ/',
    scene: 'house',
    cue: ['Where do you live?', 'Bạn sống ở đâu?'],
    variant: ['I live in a small house.', 'Mình sống trong một ngôi nhà nhỏ.'],
    word: ['live', '/lɪv/', 'động từ', 'sống'],
    pictured: 'house',
  },

  'Can I get a latte, please?': {
    ipa: '/kæn aɪ ɡet ə ˈlɑːteɪ pliːz/',
    scene: 'cafe',
    cue: ['What would you like?', 'Bạn muốn dùng gì?'],
    variant: ["I'd like a coffee, please.", 'Cho mình một ly cà phê nhé.'],
    word: ['please', '/pliːz/', 'thán từ', 'làm ơn'],
    mixed: 'Khi nhờ ai việc gì, bạn nhớ nói please cho lịch sự.',
  },
  'For here or to go?': {
    ipa: '/fə hɪər ɔː tə ɡəʊ/',
    scene: 'cafe',
    cue: ['One coffee, please.', 'Cho mình một ly cà phê.'],
    variant: ['Will you drink it here?', 'Bạn uống ở đây chứ?'],
    word: ['here', '/hɪə/', 'trạng từ', 'ở đây'],
    order: ['it here', 'here it', 'Tân ngữ+Nơi chốn'],
  },
  'No sugar, please': {
    ipa: '/nəʊ ˈʃʊɡə pliːz/',
    scene: 'cafe',
    cue: ['How do you like your coffee?', 'Bạn muốn cà phê pha thế nào?'],
    variant: ['Just a little sugar, please.', 'Cho mình một chút đường thôi nhé.'],
    word: ['sugar', '/ˈʃʊɡə/', 'danh từ', 'đường ăn'],
  },

  'How are you today?': {
    ipa: '/haʊ ə juː təˈdeɪ/',
    scene: 'hello',
    cue: ['Good morning!', 'Chào buổi sáng!'],
    variant: ['How do you feel today?', 'Hôm nay bạn thấy thế nào?'],
    isAlike: true,
    word: ['today', '/təˈdeɪ/', 'trạng từ', 'hôm nay'],
  },
  'Not too bad, thanks': {
    ipa: '/nɒt tuː bæd θæŋks/',
    scene: 'rain',
    cue: ['How are you today?', 'Hôm nay bạn thế nào?'],
    variant: ['Not bad at all.', 'Không tệ chút nào.'],
    word: ['bad', '/bæd/', 'tính từ', 'tệ'],
    mixed: 'Mưa suốt cả tuần, thời tiết bad quá!',
  },

  'There are five of us': {
    ipa: '/ðeər ə faɪv əv ʌs/',
    scene: 'five',
    cue: ['How big is your family?', 'Nhà bạn có mấy người?'],
    variant: ['There are five people in my family.', 'Gia đình mình có năm người.'],
    isAlike: true,
    word: ['five', '/faɪv/', 'số từ', 'số năm'],
    order: ['five people', 'people five', 'Số+N'],
  },
  'This is my brother': {
    ipa: '/ðɪs ɪz maɪ ˈbrʌðə/',
    scene: 'brother',
    cue: ['Who is this?', 'Đây là ai thế?'],
    variant: ['He is my big brother.', 'Anh ấy là anh trai của mình.'],
    isAlike: true,
    word: ['brother', '/ˈbrʌðə/', 'danh từ', 'anh, em trai'],
  },

  'What time is it?': {
    ipa: '/wɒt taɪm ɪz ɪt/',
    scene: 'time',
    cue: ["Hurry up! We're late.", 'Nhanh lên! Mình muộn rồi.'],
    variant: ['What time is the bus?', 'Mấy giờ có xe buýt?'],
    word: ['time', '/taɪm/', 'danh từ', 'giờ, thời gian'],
    pictured: 'bus',
  },
  "Let's meet at six": {
    ipa: '/lets miːt ət sɪks/',
    scene: 'morning',
    cue: ['When can we meet?', 'Khi nào mình gặp nhau được?'],
    variant: ['See you at six.', 'Hẹn gặp bạn lúc sáu giờ.'],
    isAlike: true,
    word: ['six', '/sɪks/', 'số từ', 'số sáu'],
    mixed: 'Sáng nào gà cũng gáy lúc six giờ đúng.',
  },
  "Sorry, I'm late": {
    ipa: '/ˈsɒri aɪm leɪt/',
    scene: 'late',
    cue: ['There you are!', 'Bạn đây rồi!'],
    variant: ['Sorry, my bus was late.', 'Xin lỗi, xe buýt của mình đến muộn.'],
    word: ['late', '/leɪt/', 'tính từ', 'muộn'],
    order: ['was late', 'late was', 'be+Adj'],
  },

  'How much are the apples?': {
    ipa: '/haʊ mʌtʃ ə ði ˈæplz/',
    scene: 'market',
    cue: ['Can I help you?', 'Bạn cần mua gì nào?'],
    variant: ['How much is a kilo of apples?', 'Một cân táo bao nhiêu tiền?'],
    isAlike: true,
    word: ['apples', '/ˈæplz/', 'danh từ', 'những quả táo'],
  },
  "I'll take two kilos": {
    ipa: '/aɪl teɪk tuː ˈkiːləʊz/',
    scene: 'market',
    cue: ['How much would you like?', 'Bạn muốn lấy bao nhiêu?'],
    variant: ['Two kilos of apples, please.', 'Cho mình hai cân táo nhé.'],
    isAlike: true,
    word: ['kilos', '/ˈkiːləʊz/', 'danh từ', 'cân, ki-lô'],
  },

  "It's really hot today": {
    ipa: '/ɪts ˈrɪəli hɒt təˈdeɪ/',
    scene: 'sunny',
    cue: ['How is the weather?', 'Thời tiết thế nào?'],
    variant: ["It's hot and sunny.", 'Trời nắng nóng.'],
    word: ['hot', '/hɒt/', 'tính từ', 'nóng'],
    mixed: 'Trưa hè nắng chang chang, trời hot đến toát mồ hôi.',
  },
  'Take an umbrella': {
    ipa: '/teɪk ən ʌmˈbrelə/',
    scene: 'umbrella',
    cue: ['It looks like rain.', 'Hình như trời sắp mưa.'],
    variant: ["Don't forget your umbrella.", 'Đừng quên mang ô nhé.'],
    isAlike: true,
    word: ['umbrella', '/ʌmˈbrelə/', 'danh từ', 'cái ô'],
    order: ['your umbrella', 'umbrella your', 'Sở hữu+N'],
  },

  'I love playing football': {
    ipa: '/aɪ lʌv ˈpleɪɪŋ ˈfʊtbɔːl/',
    scene: 'football',
    cue: ['What do you do for fun?', 'Lúc rảnh bạn thích làm gì?'],
    variant: ['I play football with my friends.', 'Mình đá bóng với bạn bè.'],
    word: ['football', '/ˈfʊtbɔːl/', 'danh từ', 'bóng đá'],
  },
  "I'm not a big fan of it": {
    ipa: '/aɪm nɒt ə bɪɡ fæn əv ɪt/',
    scene: 'football',
    cue: ['Do you like football?', 'Bạn có thích bóng đá không?'],
    variant: ["I'm not a fan of football.", 'Mình không mê bóng đá.'],
    isAlike: true,
    word: ['fan', '/fæn/', 'danh từ', 'người hâm mộ'],
    pictured: 'football',
  },

  'This is my mother': {
    ipa: '/ðɪs ɪz maɪ ˈmʌðə/',
    scene: 'mother',
    cue: ['Who is this?', 'Đây là ai thế?'],
    variant: ['She is my mother.', 'Bà ấy là mẹ mình.'],
    isAlike: true,
    word: ['mother', '/ˈmʌðə/', 'danh từ', 'mẹ'],
    mixed: 'Người sinh ra mình và ru mình ngủ là mother.',
  },
};
