import { touchTargets } from './touchTargets.web';

test('sends a click to the control on which the touch began', () => {
  document.body.innerHTML = '<button>Type 3</button><button>No movement</button><button>Done</button>';
  const [type, none, done] = Array.from(document.querySelectorAll('button'));
  const pressed: string[] = [];
  document.addEventListener('click', ({ target }) => pressed.push((target as Element).textContent!));
  touchTargets.start();
  const send = (name: string, to: Element, pointerId: number, pointerType = 'touch') =>
    to.dispatchEvent(Object.assign(new MouseEvent(name, { bubbles: true }), { pointerId, pointerType }));

  send('pointerdown', type, 2);
  // The second touch begins before the click of the first one.
  send('pointerdown', done, 3);
  send('click', none, 2);
  send('click', done, 3);
  expect(pressed.splice(0)).toEqual(['Type 3', 'Done']);

  // Mouse clicks go to the element under the pointer.
  send('pointerdown', type, 1, 'mouse');
  send('click', none, 1, 'mouse');
  expect(pressed.splice(0)).toEqual(['No movement']);

  // The button was covered before the click: ignore the click.
  send('pointerdown', type, 4);
  type.setAttribute('inert', '');
  send('click', none, 4);
  expect(pressed).toEqual([]);
});

test('ignores a touch on a control that has just moved under the finger', async () => {
  document.body.innerHTML = '<button>Bloating</button>';
  const button = document.querySelector('button')!;
  const pressed = jest.fn();
  button.addEventListener('click', pressed);
  let top = 0;
  Object.defineProperty(button, 'offsetTop', { get: () => top });
  button.getBoundingClientRect = () => ({ left: 0, right: 100, top, bottom: top + 60 }) as DOMRect;
  /** Moves the button, as a row that appears above it does. */
  const moveTo = async (newTop: number) => {
    top = newTop;
    document.body.append('');
    await Promise.resolve();
  };
  const touch = (clientY: number, delay = 0) => {
    for (const name of ['pointerdown', 'click']) {
      const event = new MouseEvent(name, { bubbles: true, clientY, detail: name === 'click' ? 1 : 0 });
      const timeStamp = performance.now() + delay;
      const values = { pointerId: 5, pointerType: 'touch', timeStamp };
      for (const [key, value] of Object.entries(values)) Object.defineProperty(event, key, { value });
      button.dispatchEvent(event);
    }
    return pressed.mock.calls.splice(0).length;
  };
  await moveTo(0);
  expect(touch(30)).toBe(1);
  await moveTo(70);
  expect(touch(100)).toBe(0);
  expect(touch(100, 250)).toBe(1);
  // After a short move, the finger still aims at this button.
  await moveTo(75);
  expect(touch(100)).toBe(1);
  // A busy phone notes the move late, but the user has seen it.
  await moveTo(175);
  expect(touch(200, 250)).toBe(1);
  // An animation has ended before another part of the page changes.
  button.style.marginTop = '100px';
  top = 275;
  await new Promise((resolve) => setTimeout(resolve, 250));
  await moveTo(275);
  expect(touch(300)).toBe(1);
});
