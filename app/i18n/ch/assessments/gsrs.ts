import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: '在过去一周里，这让你有多难受？',
  options: ['完全没有', '几乎没有', '有一点', '能感觉到', '明显', '强烈', '几乎难以忍受'],
  questions: [
    '肚子疼',
    '胸骨后面有灼热感',
    '有酸的东西涌上来',
    '胃里空得发慌',
    '恶心',
    '肚子咕噜响',
    '肚子胀得像气球',
    '打嗝',
    '放屁',
    '好几天不排便',
    '排便次数太多',
    '大便很稀或不成形',
    '大便硬得像石头',
    '必须跑着才能赶到厕所',
    '觉得没有排干净',
  ],
} satisfies Questionnaire;
