import type { SituationEntry } from './types';

export const workTalks: Record<string, SituationEntry> = {
  'Interview with Ms Parker': {
    standsIn: {
      learnerIs: 'guest',
      for: ['xin việc', 'đi phỏng vấn', 'nhà tuyển dụng', 'job interview'],
    },
    scene: 'talk-parker',
    character: {
      name: 'Ms Parker',
      face: 'interviewer',
      voice: 'woman',
      traits: { 'Chuyên nghiệp': 95, 'Nghiêm túc': 75, 'Nói nhanh': 55 },
    },
    situation:
      'Bạn lọt vào vòng phỏng vấn của công ty mình thích. Cô Parker mời bạn ngồi và mở hồ sơ.',
    tasks: ['Giới thiệu kinh nghiệm của bạn', 'Kể một điểm mạnh', 'Hỏi lại một câu về công việc'],
    note: 'Trả lời ngắn và rõ. Một nụ cười cũng là một điểm cộng.',
    dialogue: {
      opening: [
        [
          'Thank you for coming in today. Please, tell me about yourself.',
          'Cảm ơn bạn đã đến hôm nay. Mời bạn giới thiệu về mình.',
        ],
      ],
      turns: [
        {
          hint: [
            'I have three years of experience in sales.',
            'Tôi có ba năm kinh nghiệm bán hàng.',
          ],
          mistake: {
            said: 'I have experience sales about three years already.',
            why: '“Ba năm kinh nghiệm” là “three years of experience”. Lĩnh vực đi sau “in”: “in sales”.',
          },
          reply: [
            [
              "That's impressive. What would you say is your greatest strength?",
              'Ấn tượng đấy. Theo bạn, điểm mạnh lớn nhất của bạn là gì?',
            ],
          ],
          otherReply: [
            [
              'Thank you. What would you say is your greatest strength?',
              'Cảm ơn bạn. Theo bạn, điểm mạnh lớn nhất của bạn là gì?',
            ],
          ],
        },
        {
          hint: [
            "I'm a good listener, so customers trust me.",
            'Tôi biết lắng nghe, nên khách hàng tin tưởng tôi.',
          ],
          reply: [
            [
              'We need people like that. Do you have any questions for me?',
              'Chúng tôi cần những người như thế. Bạn có câu hỏi nào cho tôi không?',
            ],
          ],
          otherReply: [
            [
              'Thank you. Do you have any questions for me?',
              'Cảm ơn bạn. Bạn có câu hỏi nào cho tôi không?',
            ],
          ],
        },
        {
          hint: [
            'Yes. What does a normal day look like here?',
            'Có ạ. Một ngày làm việc bình thường ở đây thế nào?',
          ],
          reply: [
            [
              'Good question! Busy mornings, and coffee at three with the whole team.',
              'Câu hỏi hay! Buổi sáng bận rộn, và ba giờ chiều cả nhóm uống cà phê.',
            ],
            [
              'We will call you by Friday. It was a pleasure.',
              'Chậm nhất là thứ Sáu, chúng tôi sẽ gọi cho bạn. Rất vui được gặp bạn.',
            ],
          ],
          otherReply: [
            [
              'We will call you by Friday. It was a pleasure.',
              'Chậm nhất là thứ Sáu, chúng tôi sẽ gọi cho bạn. Rất vui được gặp bạn.',
            ],
          ],
        },
      ],
    },
  },

  'Leave a message for Kate': {
    standsIn: { learnerIs: 'guest', for: ['lời nhắn', 'leave a message'] },
    scene: 'talk-kate',
    character: {
      name: 'Ella',
      face: 'receptionist',
      voice: 'woman',
      traits: { 'Nhanh nhẹn': 90, 'Cẩn thận': 95, 'Nói nhanh': 60 },
    },
    situation:
      'Bạn cần báo Kate đổi giờ họp, nhưng Kate không có ở văn phòng. Ella, lễ tân, nghe máy.',
    tasks: ['Xin gặp Kate', 'Để lại lời nhắn', 'Đọc lại giờ hẹn mới'],
    dialogue: {
      opening: [
        [
          'Good afternoon, Bright Ideas. How can I help?',
          'Xin chào, công ty Bright Ideas xin nghe. Tôi giúp gì được ạ?',
        ],
      ],
      turns: [
        {
          hint: [
            'Hello, could I speak to Kate, please?',
            'Chào chị, cho tôi gặp Kate được không ạ?',
          ],
          mistake: {
            said: 'Hello, I want to meet Kate.',
            why: 'Trên điện thoại, “cho tôi gặp …” là “could I speak to …?”. “Meet” là gặp tận mặt.',
          },
          reply: [
            [
              "I'm afraid she's out. Would you like to leave a message?",
              'Tiếc là chị ấy đi vắng rồi. Bạn có muốn để lại lời nhắn không?',
            ],
          ],
          otherReply: [
            ["I'm afraid Kate is out.", 'Tiếc là Kate đi vắng rồi.'],
            ['Would you like to leave a message?', 'Bạn có muốn để lại lời nhắn không?'],
          ],
        },
        {
          hint: [
            'Yes, please. Our meeting has moved to Thursday.',
            'Vâng, nhờ chị. Cuộc họp của chúng tôi đã dời sang thứ Năm.',
          ],
          reply: [['Moved to Thursday. At the same time?', 'Dời sang thứ Năm. Vẫn giờ đó ạ?']],
          otherReply: [
            [
              "I'll write that down. Is the meeting at the same time?",
              'Để tôi ghi lại. Cuộc họp vẫn giờ đó ạ?',
            ],
          ],
        },
        {
          hint: [
            "No, it's at two o'clock. Thanks for your help!",
            'Không, là hai giờ chiều. Cảm ơn chị đã giúp!',
          ],
          reply: [
            [
              "Thursday at two. I'll tell her as soon as she's back.",
              'Hai giờ thứ Năm. Chị ấy về là tôi báo ngay.',
            ],
            ['Have a good afternoon!', 'Chúc bạn buổi chiều tốt lành!'],
          ],
          otherReply: [
            ["I'll tell her as soon as she's back.", 'Chị ấy về là tôi báo ngay.'],
            ['Have a good afternoon!', 'Chúc bạn buổi chiều tốt lành!'],
          ],
        },
      ],
    },
  },

  'Monday meeting with the team': {
    standsIn: { learnerIs: 'host', for: ['họp đầu tuần', 'họp nhóm', 'báo cáo công việc'] },
    scene: 'talk-meeting',
    character: {
      name: 'Mr Wood',
      face: 'boss',
      voice: 'man',
      traits: { 'Đúng giờ': 100, 'Công bằng': 90, 'Nói nhanh': 50 },
    },
    situation: 'Chín giờ sáng thứ Hai, cả nhóm đã có mặt. Sếp Wood mời bạn báo cáo đầu tiên.',
    tasks: ['Báo cáo việc đã xong', 'Nói về một khó khăn', 'Hứa thời hạn hoàn thành'],
    dialogue: {
      opening: [
        [
          "Good morning, everyone. Let's start with you. How is the new website?",
          'Chào cả nhà. Bắt đầu từ bạn nhé. Trang web mới đến đâu rồi?',
        ],
      ],
      turns: [
        {
          hint: [
            'We finished the design last week.',
            'Tuần trước chúng tôi đã xong phần thiết kế.',
          ],
          reply: [
            [
              'Excellent! Is there anything slowing you down?',
              'Tốt lắm! Có gì làm các bạn bị chậm không?',
            ],
          ],
          otherReply: [['Is there anything slowing you down?', 'Có gì làm các bạn bị chậm không?']],
        },
        {
          hint: ["Yes, we're still waiting for the photos.", 'Có ạ, chúng tôi vẫn đang chờ ảnh.'],
          mistake: {
            said: 'Yes, until now we still wait the photos.',
            why: '“Chờ cái gì” là “wait for”. Việc đang diễn ra thì dùng “we’re waiting”, và “still” đã có nghĩa là “đến giờ vẫn”.',
          },
          reply: [
            ["I'll talk to the photographer today.", 'Hôm nay tôi sẽ nói chuyện với thợ ảnh.'],
            ['When do you think it will be ready?', 'Bạn nghĩ bao giờ thì xong?'],
          ],
          otherReply: [['When do you think it will be ready?', 'Bạn nghĩ bao giờ thì xong?']],
        },
        {
          hint: ['It will be ready by the end of the month.', 'Cuối tháng này sẽ xong ạ.'],
          reply: [
            [
              'That works for me. Great job, and thanks for being honest.',
              'Vậy được đấy. Làm tốt lắm, và cảm ơn bạn đã nói thẳng.',
            ],
            ['Who wants to go next?', 'Ai muốn báo cáo tiếp nào?'],
          ],
          otherReply: [
            ['Thank you. Who wants to go next?', 'Cảm ơn bạn. Ai muốn báo cáo tiếp nào?'],
          ],
        },
      ],
    },
  },

  'Lunch with Daniel': {
    standsIn: { for: ['đi ăn trưa', 'ăn trưa với', 'ăn trưa cùng', 'lunch with'] },
    scene: 'talk-daniel',
    character: {
      name: 'Daniel',
      face: 'colleague',
      voice: 'man',
      traits: { 'Hoà đồng': 95, 'Sành ăn': 90, 'Nói nhanh': 65 },
    },
    situation: 'Giờ nghỉ trưa, Daniel, đồng nghiệp mới, rủ bạn ra quán mì gần công ty.',
    tasks: ['Gợi ý một món', 'Kể bạn làm ở công ty bao lâu rồi', 'Mời Daniel bữa này'],
    dialogue: {
      opening: [
        [
          "I'm starving! You know this place. What's good here?",
          'Mình đói lả rồi! Bạn quen quán này mà. Ở đây món gì ngon?',
        ],
      ],
      turns: [
        {
          hint: [
            'Try the beef noodles. They never disappoint.',
            'Thử mì bò đi. Chưa bao giờ làm mình thất vọng.',
          ],
          reply: [
            ['Beef noodles it is!', 'Vậy thì mì bò!'],
            ['So, how long have you worked here?', 'Mà bạn làm ở đây bao lâu rồi?'],
          ],
          otherReply: [
            ['Everything looks delicious!', 'Món nào trông cũng ngon!'],
            ['So, how long have you worked here?', 'Mà bạn làm ở đây bao lâu rồi?'],
          ],
        },
        {
          hint: ["I've worked here for two years.", 'Mình làm ở đây được hai năm rồi.'],
          mistake: {
            said: 'I work here since two years.',
            why: 'Việc bắt đầu từ trước và vẫn đang tiếp diễn thì dùng “I’ve worked”. Trước khoảng thời gian dùng “for”, “since” đi với mốc thời gian.',
          },
          reply: [
            [
              'And you still smile every day. That is a good sign!',
              'Mà ngày nào bạn cũng cười. Dấu hiệu tốt đấy!',
            ],
            ['Wow, these noodles! Where is the bill?', 'Ồ, mì ngon quá! Hoá đơn đâu nhỉ?'],
          ],
          otherReply: [
            ['Wow, these noodles! Where is the bill?', 'Ồ, mì ngon quá! Hoá đơn đâu nhỉ?'],
          ],
        },
        {
          hint: ["Put your wallet away. It's on me today!", 'Cất ví đi. Hôm nay mình mời!'],
          reply: [
            [
              "That's so nice of you! Then coffee is on me.",
              'Bạn tốt quá! Vậy cà phê để mình mời.',
            ],
            ['Same time tomorrow?', 'Mai lại giờ này nhé?'],
          ],
          otherReply: [
            ['Coffee is on me!', 'Cà phê để mình mời!'],
            ['Same time tomorrow?', 'Mai lại giờ này nhé?'],
          ],
        },
      ],
    },
  },
};
