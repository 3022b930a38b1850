/*
 * Plays the part of the browser for a picture element: each case fires `load` or `error` by hand
 * on the rendered `img` and then reads the address it ended on. Each `error` has to move the
 * element one address further.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';

import { PictureComponent } from './picture.component';

const fallback = ['/instead.png', '/last.png'];

it.each([
  { src: null, events: ['load'], shown: '/instead.png', why: 'there is no picture' },
  { src: '/gone.png', events: ['error', 'load'], shown: '/instead.png', why: 'it could not be loaded' },
  { src: '/instead.png', events: ['error', 'load'], shown: '/last.png', why: 'what has failed is not asked for again' },
  { src: '/there.png', events: ['load'], shown: '/there.png', why: 'it was loaded' },
])('ends on $shown: $why', async ({ src, events, shown }) => {
  const picture = TestBed.createComponent(PictureComponent, {
    bindings: [inputBinding('src', () => src), inputBinding('fallback', () => fallback)],
  });
  // The address is rendered only once the component is stable, so the test waits here and after
  // each event.
  await picture.whenStable();
  const img = (picture.nativeElement as HTMLElement).querySelector('img');
  for (const event of events) {
    img?.dispatchEvent(new Event(event));
    await picture.whenStable();
  }
  expect(img?.getAttribute('src')).toBe(shown);
});
