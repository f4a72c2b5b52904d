import type { SituationEntry } from './types';

export const opinionTalks: Record<string, SituationEntry> = {
  'Debate with Alex': {
    standsIn: { for: ['cấm điện thoại', 'điện thoại ở trường', 'điện thoại trong lớp'] },
    scene: 'talk-alex',
    character: {
      name: 'Alex',
      face: 'teacher',
      voice: 'woman',
      traits: { 'Sắc sảo': 95, 'Tôn trọng bạn': 90, 'Nói nhanh': 75 },
    },
    situation:
      'Câu lạc bộ tranh luận tuần này có chủ đề: “Có nên cấm điện thoại ở trường?”. Alex bảo nên, bạn thì không.',
    tasks: ['Nói bạn không đồng ý', 'Đưa ra một lý do', 'Tìm một điểm chung với Alex'],
    dialogue: {
      opening: [
        [
          'I believe phones have no place in a classroom. They steal our attention.',
          'Tôi tin rằng điện thoại không nên có mặt trong lớp. Chúng cướp mất sự tập trung.',
        ],
        ['What do you say to that?', 'Bạn nghĩ sao về điều đó?'],
      ],
      turns: [
        {
          hint: ["I see your point, but I don't agree.", 'Tôi hiểu ý bạn, nhưng tôi không đồng ý.'],
          mistake: {
            said: 'I understand but I am not agree with you.',
            why: '“Agree” là động từ nên không đi sau “am”: hãy nói “I agree” và “I don’t agree”.',
          },
          reply: [
            [
              "Interesting! Then convince me. What's your strongest argument?",
              'Thú vị đấy! Vậy thuyết phục tôi đi. Lý lẽ mạnh nhất của bạn là gì?',
            ],
          ],
          otherReply: [
            [
              "Interesting! What's your strongest argument?",
              'Thú vị đấy! Lý lẽ mạnh nhất của bạn là gì?',
            ],
          ],
        },
        {
          hint: [
            'Phones help us look things up and learn faster.',
            'Điện thoại giúp chúng ta tra cứu và học nhanh hơn.',
          ],
          reply: [
            [
              'Fair enough. But how many students only look up funny videos?',
              'Cũng có lý. Nhưng bao nhiêu học sinh chỉ tra mấy video hài?',
            ],
          ],
          otherReply: [
            [
              'But how many students only watch funny videos?',
              'Nhưng bao nhiêu học sinh chỉ xem mấy video hài?',
            ],
          ],
        },
        {
          hint: [
            'Then we need clear rules instead of a ban.',
            'Vậy thì ta cần quy định rõ ràng thay vì cấm hẳn.',
          ],
          reply: [
            [
              'Clear rules. You know what? I could live with that.',
              'Quy định rõ ràng. Bạn biết không? Thế thì tôi chấp nhận được.',
            ],
            [
              'That was a great debate. I have rarely lost so happily!',
              'Một cuộc tranh luận tuyệt vời. Hiếm khi tôi thua mà vui thế này!',
            ],
          ],
          otherReply: [
            ['Thank you. That was a great debate!', 'Cảm ơn bạn. Một cuộc tranh luận tuyệt vời!'],
          ],
        },
      ],
    },
  },

  'Ask for a raise': {
    standsIn: { learnerIs: 'host', for: ['tăng lương', 'ask for a raise'] },
    scene: 'talk-raise',
    character: {
      name: 'Mr Stone',
      face: 'boss',
      voice: 'man',
      traits: { 'Điềm tĩnh': 95, 'Khó thuyết phục': 80, 'Nói nhanh': 50 },
    },
    situation:
      'Một năm qua bạn làm thêm nhiều việc và đạt kết quả tốt. Bạn hẹn gặp sếp Stone để xin tăng lương.',
    tasks: ['Mở lời thật khéo', 'Nêu một kết quả bạn đã đạt được', 'Đề nghị một hướng giải quyết'],
    note: 'Nói về kết quả, đừng kể chuyện bạn đang thiếu tiền.',
    dialogue: {
      opening: [
        [
          'Come in, have a seat. You wanted to talk to me?',
          'Vào đi, mời ngồi. Bạn muốn nói chuyện với tôi à?',
        ],
      ],
      turns: [
        {
          hint: [
            "Yes, I'd like to discuss my salary.",
            'Vâng, tôi muốn trao đổi về mức lương của tôi.',
          ],
          mistake: {
            said: 'Yes, I want you up salary for me.',
            why: '“Tăng lương” là “raise my salary” hoặc “a raise”. Để mở lời cho khéo, hãy nói “I’d like to discuss …”.',
          },
          reply: [
            [
              'I see. The budget is tight this year. Why now?',
              'Tôi hiểu. Năm nay ngân sách eo hẹp. Sao lại là lúc này?',
            ],
          ],
          otherReply: [
            ['Is it about your salary?', 'Về chuyện lương của bạn à?'],
            [
              'The budget is tight this year. Why now?',
              'Năm nay ngân sách eo hẹp. Sao lại là lúc này?',
            ],
          ],
        },
        {
          hint: [
            'My team has doubled its sales since January.',
            'Từ tháng Một, nhóm của tôi đã tăng gấp đôi doanh số.',
          ],
          reply: [
            [
              "That's true, and I have noticed. What did you have in mind?",
              'Đúng thế, và tôi có để ý. Bạn mong muốn thế nào?',
            ],
          ],
          otherReply: [['I see. What did you have in mind?', 'Tôi hiểu. Bạn mong muốn thế nào?']],
        },
        {
          hint: [
            'Ten percent would be fair, or an extra week off.',
            'Mười phần trăm là hợp lý, hoặc thêm một tuần nghỉ phép.',
          ],
          reply: [
            ['You came prepared. I like that.', 'Bạn chuẩn bị kỹ đấy. Tôi thích thế.'],
            [
              "Let's say eight percent, starting next month. Deal?",
              'Tám phần trăm, tính từ tháng sau. Đồng ý chứ?',
            ],
          ],
          otherReply: [
            [
              "Let's say eight percent, starting next month. Deal?",
              'Tám phần trăm, tính từ tháng sau. Đồng ý chứ?',
            ],
          ],
        },
      ],
    },
  },
};
