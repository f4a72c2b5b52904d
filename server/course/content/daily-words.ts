import type { WordEntry } from './types';

/** Words of the vocabulary road's second stage: time, meals, the weather, hobbies, the body and work. */
export const dailyWords: Record<string, WordEntry> = {
  time: {
    mixed: 'Đừng vội, chúng mình còn nhiều time mà.',
    heard: ['We have more time.', 'Chúng mình còn thêm thời gian.'],
    read: ['What time is it now?', 'Bây giờ là mấy giờ?'],
  },
  morning: {
    mixed: 'Mỗi morning, mình thức dậy khi mặt trời vừa mọc.',
    heard: ['Good morning, everyone.', 'Chào buổi sáng cả nhà.'],
    read: ['I have breakfast in the morning.', 'Mình ăn sáng vào buổi sáng.'],
    isPictured: true,
  },
  evening: {
    mixed: 'Vào evening, phố lên đèn và trăng bắt đầu mọc.',
    heard: ['See you this evening.', 'Hẹn gặp bạn tối nay.'],
    read: ['We have dinner in the evening.', 'Chúng mình ăn tối vào buổi tối.'],
    isPictured: true,
  },
  early: {
    mixed: 'Bà dậy rất early, từ lúc gà vừa gáy.',
    heard: ['You are early today.', 'Hôm nay bạn đến sớm.'],
    read: ['I always arrive early.', 'Mình luôn đến sớm.'],
    order: ['arrive early', 'early arrive', 'V+Adv'],
  },
  late: {
    mixed: 'Nam ngủ quên nên đến lớp late mất nửa tiếng.',
    heard: ["Sorry, I'm late.", 'Xin lỗi, mình đến muộn.'],
    read: ['Hurry up, or we will be late!', 'Nhanh lên, không thì chúng mình muộn mất!'],
  },

  rice: {
    mixed: 'Mẹ xới cho mình một bát rice trắng dẻo.',
    heard: ['I eat rice every day.', 'Ngày nào mình cũng ăn cơm.'],
    read: ['I want some fried rice.', 'Mình muốn một ít cơm rang.'],
    isPictured: true,
  },
  noodles: {
    mixed: 'Chế nước sôi vào gói noodles, ba phút sau là ăn được.',
    heard: ['These noodles are hot.', 'Mì này nóng quá.'],
    read: ['I love beef noodles.', 'Mình rất thích mì bò.'],
    order: ['beef noodles', 'noodles beef', 'Loại+N'],
  },
  egg: {
    mixed: 'Con gà mái nhà mình vừa đẻ một egg.',
    heard: ['I want one egg.', 'Mình muốn một quả trứng.'],
    read: ['I have an egg for breakfast.', 'Mình ăn một quả trứng vào bữa sáng.'],
    isPictured: true,
  },
  vegetable: {
    mixed: 'Cà rốt và súp lơ là hai loại vegetable mình thích.',
    heard: ['I like vegetable soup.', 'Mình thích canh rau củ.'],
    read: ['A carrot is a vegetable.', 'Cà rốt là một loại rau củ.'],
    isPictured: true,
  },
  delicious: {
    mixed: 'Phở bà nấu delicious quá, mình ăn liền hai bát.',
    heard: ['These noodles are delicious.', 'Mì này ngon quá.'],
    read: ['Thank you, the food is delicious!', 'Cảm ơn bạn, đồ ăn ngon lắm!'],
  },

  weather: {
    mixed: 'Mình xem dự báo weather để biết mai nắng hay mưa.',
    heard: ['How is the weather?', 'Thời tiết thế nào?'],
    read: ['We have nice weather today.', 'Hôm nay thời tiết đẹp.'],
    order: ['nice weather', 'weather nice', 'Adj+N'],
  },
  rain: {
    mixed: 'Cơn rain bất chợt làm mình ướt hết áo.',
    heard: ['I like the rain.', 'Mình thích mưa.'],
    read: ['My hair is wet from the rain.', 'Tóc mình ướt vì mưa.'],
    isPictured: true,
  },
  sunny: {
    mixed: 'Trời sunny thế này, phơi quần áo một lúc là khô.',
    heard: ['It is sunny today.', 'Hôm nay trời nắng.'],
    read: ['It is a hot and sunny day.', 'Hôm nay trời nắng nóng.'],
    isPictured: true,
  },
  cold: {
    mixed: 'Sa Pa mùa đông cold đến mức có cả tuyết.',
    heard: ['My hands are cold.', 'Tay mình lạnh quá.'],
    read: ['Winter is very cold.', 'Mùa đông rất lạnh.'],
  },
  umbrella: {
    mixed: 'Mình giương umbrella lên che cho khỏi ướt.',
    heard: ['Take your umbrella.', 'Mang theo ô nhé.'],
    read: ['It is raining, so I need an umbrella.', 'Trời đang mưa nên mình cần một cái ô.'],
    isPictured: true,
  },

  music: {
    mixed: 'Từ nhạc trẻ đến cổ điển, thể loại music nào mình cũng nghe.',
    heard: ['I love this music.', 'Mình rất thích bản nhạc này.'],
    read: ['I listen to music every day.', 'Ngày nào mình cũng nghe nhạc.'],
    isPictured: true,
  },
  read: {
    mixed: 'Tối nào mình cũng read vài trang truyện.',
    heard: ['I like to read.', 'Mình thích đọc sách.'],
    read: ['I want to read books.', 'Mình muốn đọc sách.'],
    order: ['read books', 'books read', 'V+N'],
  },
  swim: {
    mixed: 'Mùa hè, bọn mình ra biển swim cả buổi chiều.',
    heard: ['Can you swim?', 'Bạn có biết bơi không?'],
    read: ['Fish swim in the sea.', 'Cá bơi dưới biển.'],
    isPictured: true,
  },
  football: {
    mixed: 'Nam ghi hai bàn trong trận football chiều qua.',
    heard: ["Let's play football.", 'Cùng chơi bóng đá nào.'],
    read: ['They play football.', 'Họ chơi bóng đá.'],
    order: ['play football', 'football play', 'V+N'],
  },
  guitar: {
    mixed: 'Anh mình vừa gảy guitar vừa hát.',
    heard: ['This is my guitar.', 'Đây là cây đàn ghi-ta của mình.'],
    read: ['He sings and plays the guitar.', 'Anh ấy vừa hát vừa chơi đàn ghi-ta.'],
    isPictured: true,
  },

  head: {
    mixed: 'Mũ bảo hiểm giúp bảo vệ head của bạn.',
    heard: ['Touch your head.', 'Chạm tay lên đầu nào.'],
    read: ['Put the hat on your head.', 'Đội mũ lên đầu đi.'],
  },
  hand: {
    mixed: 'Mỗi hand có năm ngón.',
    heard: ['Give me your hand.', 'Đưa tay cho mình nào.'],
    read: ['I write with my left hand.', 'Mình viết bằng tay trái.'],
    isPictured: true,
  },
  eye: {
    mixed: 'Mình nheo một eye lại để ngắm cho rõ.',
    heard: ['Close one eye.', 'Nhắm một mắt lại.'],
    read: ['I can see with one eye.', 'Mình có thể nhìn bằng một mắt.'],
    isPictured: true,
  },
  tired: {
    mixed: 'Làm việc cả ngày, mình tired đến mức chỉ muốn ngủ.',
    heard: ['You look tired.', 'Trông bạn mệt quá.'],
    read: ['I am very tired.', 'Mình rất mệt.'],
    order: ['very tired', 'tired very', 'Adv+Adj'],
  },
  healthy: {
    mixed: 'Nhờ tập thể dục mỗi sáng, chị mình lúc nào cũng healthy.',
    heard: ['She is very healthy.', 'Cô ấy rất khoẻ mạnh.'],
    read: ['I eat fruit to stay healthy.', 'Mình ăn trái cây để luôn khoẻ mạnh.'],
  },

  job: {
    mixed: 'Ra trường, Lan tìm được một job lương khá tốt.',
    heard: ['I love my job.', 'Mình yêu công việc của mình.'],
    read: ['I have a new job.', 'Mình có một công việc mới.'],
    order: ['new job', 'job new', 'Adj+N'],
  },
  office: {
    mixed: 'Công ty mình thuê office ở tầng mười.',
    heard: ['This is my office.', 'Đây là văn phòng của mình.'],
    read: ['I work in an office.', 'Mình làm việc ở một văn phòng.'],
    isPictured: true,
  },
  boss: {
    mixed: 'Muốn nghỉ phép, mình phải xin boss trước.',
    heard: ['He is my boss.', 'Ông ấy là sếp của mình.'],
    read: ['I ask my boss for a day off.', 'Mình xin sếp nghỉ một ngày.'],
  },
  meeting: {
    mixed: 'Cả phòng bàn kế hoạch trong meeting lúc chín giờ.',
    heard: ['We have a meeting.', 'Chúng mình có một cuộc họp.'],
    read: ['The meeting starts at nine.', 'Cuộc họp bắt đầu lúc chín giờ.'],
    isPictured: true,
  },
  busy: {
    mixed: 'Hôm nay mình busy đến nỗi không kịp ăn trưa.',
    heard: ['Are you busy now?', 'Bây giờ bạn có bận không?'],
    read: ["Sorry, I can't talk. I am busy.", 'Xin lỗi, mình không nói chuyện được. Mình bận.'],
  },
};
