/*
 * Checks when `onVisit` starts and ends its work, using a page whose child part can be shown and
 * hidden. The tests send Ionic's page events by hand, and the part writes to the shared `log`,
 * which `openPage` empties first.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';

import { onVisit } from './on-visit';

let log: string[] = [];

@Component({ selector: 'app-player', template: '' })
class PlayerComponent {
  constructor() {
    onVisit((visit) => {
      log.push('started');
      visit.add(() => log.push('ended'));
    });
  }
}

@Component({ imports: [PlayerComponent], template: '@if (shown()) { <p><app-player /></p> }' })
class PageComponent {
  readonly shown = signal(true);
}

function openPage() {
  log = [];
  const fixture = TestBed.createComponent(PageComponent);
  const page = fixture.nativeElement as HTMLElement;
  // The events reach the capture listeners on `document` only from an element inside it.
  document.body.append(page);
  return { fixture, pass: (moment: string) => page.dispatchEvent(new CustomEvent(moment)) };
}

it('starts work in a part of a page at each entry, and ends it when the page is left or destroyed', async () => {
  const { fixture, pass } = openPage();
  await fixture.whenStable();
  expect(log).toEqual([]);

  pass('ionViewWillEnter');
  pass('ionViewWillLeave');
  pass('ionViewWillEnter');
  // No leave event comes before this, so the second 'ended' is due to the destruction alone.
  fixture.destroy();
  expect(log).toEqual(['started', 'ended', 'started', 'ended']);
});

it('starts at once in a part that appears while the page is in front, and only then', async () => {
  const { fixture, pass } = openPage();
  fixture.componentInstance.shown.set(false);
  pass('ionViewWillEnter');
  await fixture.whenStable();
  fixture.componentInstance.shown.set(true);
  await fixture.whenStable();
  expect(log).toEqual(['started']);

  fixture.componentInstance.shown.set(false);
  await fixture.whenStable();
  // 'ended' was logged when the part was removed, before this event. The part shown next finds its
  // page no longer in front.
  pass('ionViewWillLeave');
  fixture.componentInstance.shown.set(true);
  await fixture.whenStable();
  expect(log).toEqual(['started', 'ended']);
});
