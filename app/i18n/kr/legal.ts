import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import t from '../translations';
import type { LegalTexts } from '../legal';

const { APP_NAME } = flavourConstants;

export default (): LegalTexts => {
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  const us = publisher.name || `${APP_NAME} 앱의 제공자`;
  const writeToUs = publisher.contact
    ? `문의: ${publisher.contact}`
    : `${APP_NAME} 앱의 제공자에게 문의하세요. 방법은 스토어의 앱 페이지에 있어요.`;
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, '날씨: 날씨를 찾아볼 때 그 장소가 날씨 서비스로 전달돼요.'],
    [outsideServices.geocoding.address, '장소: 고른 도시를 찾기 위해 그 도시 이름이 지도 서비스로 전달돼요.'],
    [
      outsideServices.textDetection.address,
      '사진 속 글자: 약 포장이나 식품 성분표를 스캔하면 한 서비스가 그 사진을 읽어요. 다른 사진은 절대 전달되지 않아요.',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit: 연결하면 고른 데이터를 Fitbit에서 읽어 와요. 내 기록은 아무것도 전달되지 않아요.',
    ],
    [
      true,
      'Google, Apple, Facebook으로 로그인: 이 방법으로 로그인하면 그 회사는 이 앱을 쓴다는 것을 알게 되고, 저희에게 이름과 이메일 주소를 알려 줘요.',
    ],
    [
      monitoring.address,
      '앱 이용: 어떤 페이지를 여는지, 종류별로 기록을 몇 개 남기는지, 어떤 자가 점검을 시작하는지, 증상이나 질환을 저장해 두는지, 얼마나 걸리는지, 무엇이 잘못됐는지, 어떤 이유로 계정을 삭제하는지가 계정 번호, 나이, 성별, 국가, 도시와 함께 한 서비스로 전달돼요. 기록의 내용은 절대 전달되지 않아요.',
    ],
    [
      debugWebhook,
      '오류: 문제가 생기면 계정 번호, 국가, 휴대폰 종류가 담긴 짧은 보고가 저희 팀에 전달돼요. 계정을 삭제하며 이유를 알려 주시면 그것도 팀이 읽어요.',
    ],
    [true, '지도: 길을 찾으려고 주소를 누르면 휴대폰의 지도 앱에 그 주소가 전달돼요.'],
    [
      outsideServices.storeVersions,
      '업데이트: 한 서비스가 휴대폰의 스토어에 어떤 버전이 있는지 알려 줘요. 이 서비스는 나에 대해 아무것도 알지 못해요.',
    ],
    [true, '케어팀이 보내는 메시지는 휴대폰 제조사의 푸시 서비스를 거쳐 와요.'],
    [
      outsideServices.exercisePictures,
      '운동 그림은 다른 서버에서 와요. 그 서버는 휴대폰의 인터넷 주소를 볼 수 있어요.',
    ],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      '양식: 문의하면 계정 번호, 휴대폰 모델, 앱 버전이 양식에 전달돼요.',
    ],
    [pages.exitSupport, '계정을 삭제하기 전의 도움: 이 양식에는 이메일 주소도 전달돼요.'],
  ];
  return {
    terms: [
      {
        paragraphs: [
          `${APP_NAME} 앱은 건강을 기록하는 일기예요. 제공: ${us}. 다음은 이용 규칙이에요. 가입하면 이 규칙에 동의하게 돼요.`,
        ],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          '앱은 무료예요. 앱에서 살 것이 없으므로 환불할 것도 없어요.',
          '미리 만들어진 플랜도 무료예요.',
          '약국에서 주문하거나 치료사에게 예약한 것은 본인과 그들 사이의 일이에요. 환불은 그들의 규칙을 따라요.',
          `“${t.partner_offer}” 표시가 있는 링크는 누군가 고객이 되면 저희에게 돈을 내는 회사로 이어져요. 그 때문에 더 내는 돈은 없어요.`,
          `이 앱 때문에 돈이 나갔다고 생각되면 알려 주세요. ${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          '쿠키 두 개가 로그인 상태를 유지해요. “ci_session” 쿠키는 브라우저를 닫으면 끝나고, “remember” 쿠키는 1년 동안 남아요. 로그아웃하면 둘 다 사라져요.',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          '없어요. 무엇을 하는지 측정하는 쿠키는 쓰지 않아요.',
          '앱에서 여는 다른 곳의 페이지는 자체 쿠키를 쓸 수 있어요.',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          '앱은 의사가 아니에요. 기억하고 알아차리는 것은 돕지만, 무슨 병인지, 어떤 약을 먹어야 하는지는 알려 줄 수 없어요. 치료를 바꾸기 전에 의사에게 물어보세요. 알림은 실패할 수 있어요. 휴대폰이 꺼져 있거나, 무음이거나, 고장 날 수 있어요. 약을 한 번 빠뜨리는 것이 해로울 수 있다면, 기억할 다른 방법을 하나 더 마련하세요. 응급 상황에서는 긴급 번호(한국은 119)로 전화하세요.',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          '앱을 정성껏 만들지만, 언제나 작동하고 절대 틀리지 않는다고 약속할 수는 없어요. 손해에 대해서는 사는 곳의 법이 정한 대로 책임져요. 이 페이지의 어떤 내용도 법이 보장하는 권리를 빼앗지 않아요.',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          '작성한 내용은 본인의 것이에요. 저희는 그것을 저장하고, 본인과 본인이 고른 사람에게 보여 줄 수 있으며, 다른 일에는 쓰지 않아요.',
          '비밀번호는 혼자만 알고 계세요. 비밀번호를 아는 사람은 내 기록을 읽을 수 있어요.',
          '다른 사람의 데이터는 그 사람이 동의하거나, 본인이 그 사람을 책임지고 있을 때만 입력하세요.',
          '플랜을 공개하면 다른 사람이 복사할 수 있어요. 본인이나 다른 사람이 누구인지 드러날 수 있는 내용은 빼세요.',
          '앱을 사람을 해치는 데 쓰지 말고, 다른 사람의 것에 접근하려고 하지 마세요.',
          '일부러 이 규칙을 어겨 누군가 저희에게 책임을 물으면, 법이 허용하는 범위에서 그 비용을 부담하게 돼요.',
          `언제든 떠날 수 있어요. “${t.more}” 탭을 열고 이름을 누른 다음 “${t.deactivateaccount}” 버튼을 누르세요.`,
          `앱의 새 버전에는 새 규칙이 있을 수 있어요. 이 페이지에는 언제나 지금 쓰는 버전의 규칙이 나와요. 궁금한 점이 있나요? ${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `기록은 본인의 것이에요. 저희는 모든 기기에서 볼 수 있고 고른 사람과 공유할 수 있도록 기록을 보관해요. 팔지 않아요. 책임자: ${us}.`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          '나에 대해 무언가를 알려 주는 모든 것이에요. 저희가 보관하는 것:',
          '• 계정: 알려 주신 이름, 이메일 주소, 나이, 성별, 국가, 사진\n• 기록하는 것: 약, 증상, 측정, 식사, 수면, 기분, 생리 주기, 메모, 사진, 그 밖의 모든 것\n• 플랜, 알림, 진료 예약, 그 밖의 건강 기록\n• 케어팀에 누가 있고 무엇을 볼 수 있는지',
          '앱이 오프라인에서도 작동하도록 휴대폰에, 그리고 저희 서비스의 계정에 저장돼요. 내보낸 파일은 만든 휴대폰에만 남아요.',
          '휴대폰의 연락처, 캘린더, 카메라, 건강 데이터는 허용하기 전까지 열지 않아요. 연락처에서는 고른 한 사람만 가져와요.',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          '사는 곳의 법에 따라 혼자 결정하기에 너무 어린 사람은 부모의 동의가 필요해요. 부모는 자기 계정에서 자녀를 위한 플랜을 만들 수 있어요.',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          '어떤 기능에는 외부 서비스가 필요해요. 각 서비스에는 여기에 적힌 것만 전달돼요:',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          '알림은 휴대폰이 직접 울려요. 외부 서비스는 알림에 대해 알지 못해요.',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `내 기록을 볼 수 있는 사람: 본인, 그리고 허용한 범위에서 케어팀에 있는 사람이에요. “${t.more}” 탭의 “${t.careteam}” 메뉴에서 언제든 바꿀 수 있어요. 의료기관이 제공한 플랜을 시작하면, 동의할 때만 그 의료기관이 기록을 볼 수 있어요. 사용자 이름을 아는 사람은 이름, 사진, 공개한 플랜이 있는 페이지를 볼 수 있어요.`,
          `가지고 가기: “${t.reports}” 탭을 열고 최대 2개월의 기간을 고른 다음, 맨 위의 ···을 누르고 “${t.export_logs}” 메뉴를 누르세요. 그 기간의 기록이 담긴 표가 생겨요.`,
          `삭제하기: “${t.more}” 탭을 열고 이름을 누른 다음 “${t.deactivateaccount}” 버튼을 누르세요. 계정과 그 안의 모든 것이 저희 서비스와 휴대폰에서 삭제돼요.`,
          `저희가 무엇을 알고 있는지 묻고, 바로잡거나 삭제해 달라고 할 수 있어요. ${writeToUs}`,
        ],
      },
    ],
  };
};
