import type { WordEntry } from './types';

/**
 * Words of the vocabulary road's third stage: finding the way, shopping, travel, going out and telling
 * stories.
 */
export const townWords: Record<string, WordEntry> = {
  street: {
    mixed: 'Giờ tan tầm, street nào cũng đông nghịt xe.',
    heard: ['I live on this street.', 'Mình sống ở phố này.'],
    read: ['This is a quiet street.', 'Đây là một con phố yên tĩnh.'],
    order: ['quiet street', 'street quiet', 'Adj+N'],
  },
  corner: {
    mixed: 'Quán cà phê nằm ngay corner, nơi hai con phố gặp nhau.',
    heard: ['Wait at the corner.', 'Chờ ở góc đường nhé.'],
    read: ['Turn left at the corner.', 'Rẽ trái ở góc đường.'],
  },
  bridge: {
    mixed: 'Muốn sang sông, bạn phải đi qua bridge này.',
    heard: ['The bridge is long.', 'Cây cầu này dài.'],
    read: ['There is a bridge over the river.', 'Có một cây cầu bắc qua sông.'],
    isPictured: true,
  },
  bus: {
    mixed: 'Mình đứng ở trạm chờ chuyến bus số 8.',
    heard: ['Here comes the bus.', 'Xe buýt đến rồi.'],
    read: ['I go to work by bus.', 'Mình đi làm bằng xe buýt.'],
    isPictured: true,
  },
  near: {
    mixed: 'Cửa hàng rất near nhà, đi vài bước là tới.',
    heard: ['The shop is very near.', 'Cửa hàng ở rất gần.'],
    read: ['Is there a bank near here?', 'Gần đây có ngân hàng không?'],
  },

  price: {
    mixed: 'Trên nhãn có ghi price của chiếc áo: hai trăm nghìn.',
    heard: ['What is the price?', 'Giá bao nhiêu vậy?'],
    read: ['That is a good price.', 'Giá đó tốt đấy.'],
    order: ['good price', 'price good', 'Adj+N'],
  },
  cheap: {
    mixed: 'Đôi dép này cheap lắm, chỉ có mười nghìn.',
    heard: ['These are very cheap.', 'Đôi dép này rẻ lắm.'],
    read: ['Only one dollar? That is cheap!', 'Chỉ một đô la thôi à? Rẻ quá!'],
  },
  buy: {
    mixed: 'Mình ra chợ buy ít rau về nấu canh.',
    heard: ['I want to buy this.', 'Mình muốn mua cái này.'],
    read: ['We need to buy milk.', 'Chúng mình cần mua sữa.'],
    order: ['buy milk', 'milk buy', 'V+N'],
  },
  size: {
    mixed: 'Áo này hơi chật, cho mình size lớn hơn nhé.',
    heard: ['What size are you?', 'Bạn mặc cỡ nào?'],
    read: ['Do you have a bigger size?', 'Bạn có cỡ lớn hơn không?'],
    isPictured: true,
  },
  money: {
    mixed: 'Mình mở ví ra thì thấy hết sạch money.',
    heard: ['I need some money.', 'Mình cần một ít tiền.'],
    read: ['I keep my money in the bank.', 'Mình gửi tiền ở ngân hàng.'],
    isPictured: true,
  },

  ticket: {
    mixed: 'Bạn phải mua ticket rồi mới được lên xe.',
    heard: ['Here is my ticket.', 'Vé của mình đây.'],
    read: ['One ticket to Hue, please.', 'Cho mình một vé đi Huế.'],
    isPictured: true,
  },
  train: {
    mixed: 'Chuyến train rời ga, chạy xình xịch trên đường ray.',
    heard: ['The train is fast.', 'Tàu hoả chạy nhanh.'],
    read: ['The train is at the station.', 'Tàu hoả đang ở nhà ga.'],
    isPictured: true,
  },
  airport: {
    mixed: 'Mình đến airport hai tiếng trước giờ cất cánh.',
    heard: ['To the airport, please.', 'Cho mình đến sân bay nhé.'],
    read: ['The plane is at the airport.', 'Máy bay đang ở sân bay.'],
  },
  hotel: {
    mixed: 'Mình đã đặt phòng ở một hotel bốn sao sát biển.',
    heard: ['Our hotel is nice.', 'Khách sạn của chúng mình rất đẹp.'],
    read: ['We stay at a small hotel.', 'Chúng mình ở một khách sạn nhỏ.'],
    order: ['small hotel', 'hotel small', 'Adj+N'],
  },
  travel: {
    mixed: 'Hè này cả nhà mình sẽ travel khắp miền Trung.',
    heard: ['I love to travel.', 'Mình rất thích đi du lịch.'],
    read: ['I want to travel around the world.', 'Mình muốn đi du lịch vòng quanh thế giới.'],
  },

  invite: {
    mixed: 'Lan gửi thiệp invite cả lớp đến dự sinh nhật.',
    heard: ["Let's invite Anna.", 'Mình mời Anna nhé.'],
    read: ['I want to invite you.', 'Mình muốn mời bạn.'],
    order: ['invite you', 'you invite', 'V+O'],
  },
  free: {
    mixed: 'Chủ nhật mình free cả ngày, chẳng có việc gì phải làm.',
    heard: ['I am free today.', 'Hôm nay mình rảnh.'],
    read: ['Are you busy or free tomorrow?', 'Mai bạn bận hay rảnh?'],
  },
  tonight: {
    mixed: 'Ăn cơm xong, tám giờ tonight mình đi xem phim nhé.',
    heard: ['See you tonight.', 'Hẹn gặp bạn tối nay.'],
    read: ['The moon is beautiful tonight.', 'Tối nay trăng đẹp quá.'],
  },
  join: {
    mixed: 'Đội còn thiếu một người, bạn có muốn join không?',
    heard: ['Can I join?', 'Mình tham gia được không?'],
    read: ['Please join us.', 'Tham gia cùng chúng mình nhé.'],
    order: ['join us', 'us join', 'V+O'],
  },
  happy: {
    mixed: 'Được tặng quà, Nam happy đến mức cười suốt cả ngày.',
    heard: ['I am so happy.', 'Mình vui quá.'],
    read: ['I smile when I am happy.', 'Mình mỉm cười khi thấy vui.'],
    isPictured: true,
  },

  yesterday: {
    mixed: 'Hôm nay là thứ Ba, vậy yesterday là thứ Hai.',
    heard: ['I saw her yesterday.', 'Hôm qua mình đã gặp cô ấy.'],
    read: ['Today is Monday, so yesterday was Sunday.', 'Nay là thứ Hai, vậy hôm qua là Chủ nhật.'],
  },
  begin: {
    mixed: 'Mọi người vào vạch xuất phát, cuộc đua sắp begin.',
    heard: ["Let's begin now.", 'Bắt đầu ngay thôi nào.'],
    read: ['Are you ready? We can begin.', 'Bạn sẵn sàng chưa? Chúng mình có thể bắt đầu.'],
  },
  finish: {
    mixed: 'Trọng tài thổi còi hết giờ, trận đấu finish.',
    heard: ['We finish at five.', 'Chúng mình kết thúc lúc năm giờ.'],
    read: ['When do you finish work?', 'Mấy giờ bạn xong việc?'],
    order: ['finish work', 'work finish', 'V+N'],
  },
  remember: {
    mixed: 'Mình vẫn remember như in ngày đầu đi học.',
    heard: ['I remember you.', 'Mình nhớ ra bạn rồi.'],
    read: ['Sorry, I don’t remember your name.', 'Xin lỗi, mình không nhớ tên bạn.'],
  },
  story: {
    mixed: 'Tối nào bà cũng kể cho mình một story cổ tích.',
    heard: ['Tell me a story.', 'Kể cho mình một câu chuyện đi.'],
    read: ['It is a long story.', 'Đó là một câu chuyện dài.'],
    order: ['long story', 'story long', 'Adj+N'],
  },
};
