// Whoever looks for a button by its name asks of each element whether it is seen. jsdom tries all rules of the page on
// each, and again on each one around it; few rules say anything about that, and only these are tried here.
const asked = ['display', 'visibility'];
const styleOf = window.getComputedStyle.bind(window);

/** Those that jsdom minds. */
const rulesIn = (rules) =>
  [...rules].flatMap((rule) => {
    if (rule.media) return [...rule.media].includes('screen') ? rulesIn(rule.cssRules) : [];
    return asked.some((name) => rule.style?.getPropertyValue(name)) ? rule : [];
  });

/** Sheets only grow. */
const known = new WeakMap();
function rulesOf({ cssRules }) {
  const { length } = cssRules;
  if (known.get(cssRules)?.length !== length) known.set(cssRules, { length, rules: rulesIn(cssRules) });
  return known.get(cssRules).rules;
}

/** What the element itself is told, last by its own style. */
function toldTo(element, name) {
  const own = element.style?.getPropertyValue(name);
  if (own) return own;
  const valueIn = ({ style }) => style.getPropertyValue(name);
  const rules = [...document.styleSheets].flatMap(rulesOf).filter(valueIn);
  const last = rules.findLast(({ selectorText }) => element.matches(selectorText));
  return last && valueIn(last);
}

const pageWithoutSheets = document.implementation.createHTMLDocument();
const valueOf = {
  display: (element) =>
    toldTo(element, 'display') ?? styleOf(pageWithoutSheets.importNode(element, false)).display,
  visibility: (element) =>
    toldTo(element, 'visibility') ??
    (element.parentElement ? valueOf.visibility(element.parentElement) : 'visible'),
};

window.getComputedStyle = (element, part) => {
  if (part) return styleOf(element, part);
  const getPropertyValue = (name) =>
    asked.includes(name) ? valueOf[name](element) : styleOf(element).getPropertyValue(name);
  const get = (_, name) => {
    if (name === 'getPropertyValue') return getPropertyValue;
    return asked.includes(name) ? getPropertyValue(name) : styleOf(element)[name];
  };
  return new Proxy({}, { get });
};
