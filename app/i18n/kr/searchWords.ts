import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    가끔 계속 나는 내 너무 많이 매우 매일 문제 수 심하다 심해요 알약 약 약간 어제 어제부터 오늘 오른쪽 왼쪽 요즘 이 있다 있어요 자꾸 자주 저는 정말 제 조금 좀 진짜 항상 해요`,
  synonyms: `아파 아파서 아파요 아프고 아프다 아픈 아픔 통증 = 아프 아픔 아픈 통증`,
  // "머리가" is "머리".
  spellings: [[/(.)(?:이|가|을|를|은|는|에|도|해요|했어요|합니다|하다)$/, '$1']],
  doseUnits: { mg: '밀리그램', ml: '밀리리터 cc', l: '리터', kcal: '칼로리', cups: '잔', 'pill(s)': '포 봉', inhalation: '흡입 퍼프' },
  numberWords:
    '½ 반, 1 한, 2 두, 3 세, 4 네, 5 다섯, 6 여섯, 7 일곱, 8 여덟, 9 아홉, 10 열',
  betweenNumbers: '에서 일',
} satisfies SearchWords;
