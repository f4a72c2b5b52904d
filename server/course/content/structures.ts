import type { StructureEntry } from './types';

export const structures: Record<string, StructureEntry> = {
  'This is': {
    name: 'Giới thiệu một người',
    en: ['This is', 'N'],
    vi: ['Đây là', 'ai đó'],
    story: {
      scene: 'family',
      need: ['Anna đến chơi nhà Lan lần đầu.', 'Lan muốn _giới thiệu_ cả nhà.'],
      rescue: ['Nhưng nói thế nào bây giờ?', 'Chỉ cần hai từ: _This is_'],
    },
    examples: [
      ['This is my mother.', 'Đây là mẹ mình.'],
      ['This is my friend.', 'Đây là bạn mình.'],
    ],
    tip: '_This is_ đi với một người, một vật.',
    picture: { sentence: 'This is my father.', scenes: ['father', 'mother', 'house', 'book'] },
    gap: { scene: 'sister', question: 'This ___ my sister.', choices: ['is', 'are', 'am'] },
    arrange: ['This is my brother', 'Đây là anh trai mình.'],
    sort: {
      right: ['This is my family.', 'This is Anna.'],
      wrong: ['This my is father.', 'This are my friend.'],
    },
  },
  'I have': {
    name: 'Kể về những gì mình có',
    en: ['I have', 'N'],
    vi: ['Mình có', 'thứ gì đó'],
    story: {
      scene: 'brother',
      need: ['Anna hỏi Nam về anh chị em.', 'Nam _có_ một người anh trai.'],
      rescue: ['Khoe với bạn ngay thôi!', 'Nam bắt đầu bằng _I have_'],
    },
    examples: [
      ['I have a brother.', 'Mình có một anh trai.'],
      ['I have two sisters.', 'Mình có hai chị gái.'],
    ],
    tip: 'Từ hai trở lên, nhớ thêm _s_ vào danh từ.',
    picture: { sentence: 'I have a book.', scenes: ['book', 'hat', 'guitar', 'umbrella'] },
    gap: { scene: 'family', question: 'I ___ a happy family.', choices: ['have', 'has', 'am'] },
    arrange: ['I have a big family', 'Mình có một gia đình lớn.'],
    sort: {
      right: ['I have a sister.', 'I have two brothers.', 'I have a friend.'],
      wrong: ['I has a brother.', 'I a family have.'],
    },
  },

  'I would like': {
    name: 'Gọi món thật lịch sự',
    en: ["I'd like", 'N'],
    vi: ['Cho mình', 'món nào đó'],
    story: {
      scene: 'Enjoy your meal',
      need: ['Lan vào một nhà hàng.', 'Anh phục vụ đang chờ Lan _gọi món_'],
      rescue: ['Nói “I want” thì hơi cộc lốc.', "Lịch sự hơn là _I'd like_"],
    },
    examples: [
      ["I'd like some rice.", 'Cho mình một ít cơm.'],
      ["I'd like an egg.", 'Cho mình một quả trứng.'],
    ],
    tip: 'Thêm _please_ thì càng lịch sự.',
    picture: {
      sentence: "I'd like some noodles.",
      scenes: ['noodles', 'egg', 'vegetable', 'half'],
    },
    gap: { scene: 'rice', question: "I'd ___ some rice.", choices: ['like', 'likes', 'liking'] },
    arrange: ["I'd like some vegetable soup", 'Cho mình một ít canh rau củ.'],
    sort: {
      right: ["I'd like some tea.", "I'd like two eggs."],
      wrong: ["I'd some rice like.", "I'd likes noodles."],
    },
  },
  'I do not like': {
    name: 'Nói điều mình không thích',
    en: ["I don't like", 'N'],
    vi: ['Mình không thích', 'gì đó'],
    story: {
      scene: 'vegetable',
      need: ['Anna mời Nam ăn cà rốt.', 'Khổ nỗi Nam _không thích_ cà rốt.'],
      rescue: ['Cứ nói thật với bạn thôi.', "Nam dùng _I don't like_"],
    },
    examples: [
      ["I don't like carrots.", 'Mình không thích cà rốt.'],
      ["I don't like coffee.", 'Mình không thích cà phê.'],
    ],
    tip: "_don't_ luôn đứng trước động từ.",
    picture: { sentence: "I don't like eggs.", scenes: ['egg', 'rice', 'noodles', 'vegetable'] },
    gap: { scene: 'noodles', question: 'I ___ like noodles.', choices: ["don't", 'not', 'no'] },
    arrange: ['I don’t like cold rice', 'Mình không thích cơm nguội.'],
    sort: {
      right: ["I don't like fish.", "I don't like milk.", "I don't like eggs."],
      wrong: ['I no like rice.', "I like don't tea."],
    },
  },

  'I can': {
    name: 'Khoe điều mình làm được',
    en: ['I can', 'V'],
    vi: ['Mình biết', 'làm gì đó'],
    story: {
      scene: 'football',
      need: ['Đội bóng đang thiếu một người.', 'Nam _biết_ đá bóng đấy chứ!'],
      rescue: ['Phải cho cả đội biết mới được.', 'Nam giơ tay: _I can_'],
    },
    examples: [
      ['I can play football.', 'Mình biết đá bóng.'],
      ['I can swim.', 'Mình biết bơi.'],
    ],
    tip: 'Sau _can_ động từ giữ nguyên.',
    picture: {
      sentence: 'I can play the guitar.',
      scenes: ['guitar', 'swim', 'football', 'read'],
    },
    gap: { scene: 'swim', question: 'I can ___.', choices: ['swim', 'swims', 'swimming'] },
    arrange: ['I can read English books', 'Mình biết đọc sách tiếng Anh.'],
    sort: {
      right: ['I can sing.', 'I can cook rice.'],
      wrong: ['I can to swim.', 'I can reading.'],
    },
  },
  'I enjoy': {
    name: 'Kể về sở thích',
    en: ['I enjoy', 'V-ing'],
    vi: ['Mình thích', 'làm gì đó'],
    story: {
      scene: 'read',
      need: ['Cuối tuần nào Lan cũng đọc sách.', 'Đó là _sở thích_ của Lan.'],
      rescue: ['Nói “I like” mãi cũng chán.', 'Lan đổi sang _I enjoy_'],
    },
    examples: [
      ['I enjoy reading.', 'Mình thích đọc sách.'],
      ['I enjoy playing football.', 'Mình thích chơi bóng đá.'],
    ],
    tip: 'Sau _enjoy_ động từ luôn có đuôi -ing.',
    picture: { sentence: 'I enjoy swimming.', scenes: ['swim', 'read', 'music', 'football'] },
    gap: {
      scene: 'music',
      question: 'I enjoy ___ to music.',
      choices: ['listening', 'listen', 'listens'],
    },
    arrange: ['I enjoy playing the guitar', 'Mình thích chơi đàn ghi-ta.'],
    sort: {
      right: ['I enjoy cooking.', 'I enjoy singing.', 'I enjoy reading books.'],
      wrong: ['I enjoy to swim.', 'I enjoy play football.'],
    },
  },

  'Where is': {
    name: 'Hỏi đường',
    en: ['Where is', 'N'],
    vi: ['ở đâu?', 'nơi cần tìm'],
    isOpenFirst: true,
    story: {
      scene: 'corner',
      need: ['Nam vừa đến một thành phố lạ.', 'Tìm mãi chẳng thấy khách sạn _ở đâu_'],
      rescue: ['Hỏi người bên đường là nhanh nhất.', 'Bắt đầu bằng _Where is_'],
    },
    examples: [
      ['Where is the hotel?', 'Khách sạn ở đâu?'],
      ['Where is the bridge?', 'Cây cầu ở đâu?'],
    ],
    tip: 'Khác tiếng Việt, _Where_ đứng ở đầu câu.',
    picture: { sentence: 'Where is the train?', scenes: ['train', 'bridge', 'hotel', 'money'] },
    gap: { scene: 'airport', question: 'Where ___ the airport?', choices: ['is', 'are', 'do'] },
    arrange: ['Where is the train station', 'Ga tàu hoả ở đâu?'],
    sort: {
      right: ['Where is the bank?', 'Where is my ticket?'],
      wrong: ['Where the hotel is?', 'Is where the bus?'],
    },
  },
  'I want to': {
    name: 'Nói điều mình muốn làm',
    en: ['I want to', 'V'],
    vi: ['Mình muốn', 'làm gì đó'],
    story: {
      scene: 'travel',
      need: ['Lan đã xếp xong hành lý.', 'Lan _muốn_ đi thật nhiều nơi.'],
      rescue: ['Kể cho Anna nghe thế nào đây?', 'Dễ thôi: _I want to_'],
    },
    examples: [
      ['I want to travel.', 'Mình muốn đi du lịch.'],
      ['I want to buy a ticket.', 'Mình muốn mua một tấm vé.'],
    ],
    tip: 'Đừng quên _to_ trước động từ nhé.',
    picture: { sentence: 'I want to go by bus.', scenes: ['bus', 'train', 'airport', 'swim'] },
    gap: { scene: 'ticket', question: 'I want ___ buy a ticket.', choices: ['to', 'for', 'at'] },
    arrange: ['I want to go home', 'Mình muốn về nhà.'],
    sort: {
      right: ['I want to eat.', 'I want to see the city.', 'I want to go by train.'],
      wrong: ['I want go home.', 'I want to going.'],
    },
  },
};
