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
