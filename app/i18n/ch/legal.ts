import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import t from '../translations';
import type { LegalTexts } from '../legal';

const { APP_NAME } = flavourConstants;

export default (): LegalTexts => {
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  const us = publisher.name || `${APP_NAME} 的发布方`;
  const writeToUs = publisher.contact
    ? `请写信给我们：${publisher.contact}`
    : `请写信给 ${APP_NAME} 的发布方。联系方式见应用商店里的应用页面。`;
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, '天气：天气服务会收到你查询天气的地点。'],
    [outsideServices.geocoding.address, '地点：地图服务会收到你选择的城市名称，以便找到它。'],
    [
      outsideServices.textDetection.address,
      '照片上的文字：你扫描药品包装或食品标签时，有一项服务会读取那张照片。你的其他照片绝不会发送过去。',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit：如果你连接它，我们会从中读取你选择的数据。你的日记内容不会发送过去。',
    ],
    [
      true,
      '用 Google、Apple 或 Facebook 登录：如果你这样做，它们会知道你在使用这个应用，并把你的姓名和邮箱地址告诉我们。',
    ],
    [
      monitoring.address,
      '应用的使用情况：有一项服务会收到你打开了哪些页面、每类记录有多少条、开始了哪些自测、是否记录症状或疾病、各项操作用了多久、出了什么错，以及你为什么删除账号，同时还有你的账号编号、年龄、性别、国家和城市。它绝不会收到你记录的内容。',
    ],
    [
      debugWebhook,
      '故障：出错时，我们的团队会收到一份简短的报告，其中有你的账号编号、国家和手机类型。如果你删除账号并告诉我们原因，他们也会看到。',
    ],
    [true, '地图：你点地址查看路线时，手机上的地图会收到那个地址。'],
    [
      outsideServices.storeVersions,
      '更新：有一项服务告诉我们手机的应用商店提供哪个版本。它不会知道关于你的任何信息。',
    ],
    [true, '照护团队的消息通过手机厂商的推送服务送达。'],
    [outsideServices.exercisePictures, '锻炼动作的图片来自另一台服务器。它能看到你手机的网络地址。'],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      '表单：你写信给我们时，表单会收到你的账号编号、手机型号和应用版本。',
    ],
    [pages.exitSupport, '删除账号前的帮助：那份表单还会收到你的邮箱地址。'],
  ];
  return {
    terms: [
      {
        paragraphs: [`${APP_NAME} 是你的健康日记，由${us}提供。以下是使用规则。注册即表示你同意这些规则。`],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          '应用是免费的。里面没有需要购买的东西，所以也没有可退的款项。',
          '现成的计划也是免费的。',
          '你向药店订购或向治疗师预约的服务，是你和对方之间的事。退款以对方的规则为准。',
          `标有“${t.partner_offer}”的链接会带你到一些公司，有人成为它们的客户时，它们会付费给我们。你不会因此多付钱。`,
          `如果你认为自己因这个应用被收了费：${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          '两个 Cookie 让你保持登录。“ci_session”在关闭浏览器时失效，“remember”保留一年。退出登录时，两者都会删除。',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          '没有。我们不设置任何统计你行为的 Cookie。',
          '你从应用里打开的其他网站，可能会设置它们自己的 Cookie。',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          '这个应用不是医生。它帮你记住和留意一些事，但不能告诉你得了什么病、该用什么药。更改治疗之前，请先问医生。提醒可能会失灵：手机可能关机、静音或损坏。如果漏掉一次用药可能伤害你，请再准备一种提醒自己的办法。遇到紧急情况，请拨打当地的急救电话。',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          '我们用心制作这个应用，但不能保证它始终可用、从不出错。对于造成的损害，我们按你居住地的法律承担责任。本页的任何内容都不会剥夺法律给你的权利。',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          '你写的内容属于你。我们可以保存它，并显示给你和你选择的人，此外不作他用。',
          '请保管好密码，不要告诉别人。知道密码的人就能看你的日记。',
          '只有在对方同意，或者你对其负有责任时，才能输入别人的数据。',
          '你公开一个计划后，别人可以复制它。请不要写入能看出你或别人是谁的内容。',
          '不要用这个应用伤害别人，也不要试图获取属于别人的内容。',
          '如果你故意违反这些规则，而有人因此要求我们负责，在法律允许的范围内，由此产生的费用由你承担。',
          `你可以随时离开：打开${t.more}，点你的名字，再点${t.deactivateaccount}。`,
          `新版本可能会带来新的规则。本页始终显示你所用版本的规则。有问题吗？${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `你的日记属于你。我们保存它，让你在所有设备上都能看到，并能与你选择的人共享。我们不会出售它。负责方：${us}。`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          '能说明你情况的一切信息。我们保存：',
          '• 你的账号：姓名、邮箱地址、年龄、性别、国家和头像，以你提供的为限\n• 你的记录：用药、症状、指标、饮食、睡眠、心情、月经周期、备注、照片和其他一切\n• 你的计划、提醒、预约和其他健康资料\n• 你的照护团队里有谁，以及他们能看到什么',
          '这些内容保存在你的手机上，让应用在离线时也能用；也保存在我们服务上的你的账号里。导出文件只留在你制作它们的那部手机上。',
          '在你允许之前，我们无法访问手机的通讯录、日历、相机和健康数据。通讯录里，我们只取你选择的那一位联系人。',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          '按居住地的法律，年龄太小、不能独自决定的人，需要父母一方同意。父母可以在自己的账号里为孩子建立计划。',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          '有些功能需要我们以外的服务。每项服务只会收到这里写明的内容：',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          '提醒由你的手机自己响起。我们以外的服务不会知道这些提醒。',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `谁能看到你的日记：你自己，以及照护团队里的人，以你允许的为限。你可以随时在${t.more}的${t.careteam}里更改。你开始某家医疗机构的计划后，只有在你同意时，对方才能看到。知道你用户名的人，可以看到一个页面，上面有你的名字、头像和你公开的计划。`,
          `带走你的数据：打开${t.reports}，选择不超过两个月的时间段，点顶部的 ···，再点“${t.export_logs}”。你会得到一个表格，里面有这些天的记录。`,
          `删除你的数据：打开${t.more}，点你的名字，再点“${t.deactivateaccount}”。这会从我们的服务和你的手机上删除账号及其中的一切。`,
          `你可以询问我们知道你的哪些信息，并要求更正或删除。${writeToUs}`,
        ],
      },
    ],
  };
};
