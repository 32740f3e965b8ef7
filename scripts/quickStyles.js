// Speeds up `getByRole` in tests. It asks for each element's visibility, for which jsdom applies all style
// rules to the element and its ancestors. This version applies only the rules that set `display` or
// `visibility`.
const fastProperties = ['display', 'visibility'];
const getFullStyle = window.getComputedStyle.bind(window);

/** Finds the rules that set one of these properties. Like jsdom, reads only those for screens. */
const findRelevantRules = (rules) =>
  [...rules].flatMap((rule) => {
    if (rule.media) return [...rule.media].includes('screen') ? findRelevantRules(rule.cssRules) : [];
    return fastProperties.some((name) => rule.style?.getPropertyValue(name)) ? rule : [];
  });

/**
 * Caches the rules of a style sheet. Rules are only ever added, so their number tells whether the cache
 * is current.
 */
const rulesBySheet = new WeakMap();
function readRules({ cssRules }) {
  const { length } = cssRules;
  if (rulesBySheet.get(cssRules)?.length !== length)
    rulesBySheet.set(cssRules, { length, rules: findRelevantRules(cssRules) });
  return rulesBySheet.get(cssRules).rules;
}

/** Finds the value that the element's own style or the last matching rule sets. */
function findDeclaredValue(element, name) {
  const own = element.style?.getPropertyValue(name);
  if (own) return own;
  const readValue = ({ style }) => style.getPropertyValue(name);
  const rules = [...document.styleSheets].flatMap(readRules).filter(readValue);
  const last = rules.findLast(({ selectorText }) => element.matches(selectorText));
  return last && readValue(last);
}

const emptyPage = document.implementation.createHTMLDocument();
const computeValue = {
  display: (element) =>
    findDeclaredValue(element, 'display') ?? getFullStyle(emptyPage.importNode(element, false)).display,
  visibility: (element) =>
    findDeclaredValue(element, 'visibility') ??
    (element.parentElement ? computeValue.visibility(element.parentElement) : 'visible'),
};

window.getComputedStyle = (element, part) => {
  if (part) return getFullStyle(element, part);
  const getPropertyValue = (name) =>
    fastProperties.includes(name)
      ? computeValue[name](element)
      : getFullStyle(element).getPropertyValue(name);
  const get = (_, name) => {
    if (name === 'getPropertyValue') return getPropertyValue;
    return fastProperties.includes(name) ? getPropertyValue(name) : getFullStyle(element)[name];
  };
  return new Proxy({}, { get });
};
