/*
 * Sends a bare page the Ionic events of entering and leaving by hand, and compares the log that
 * its visits leave behind.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';

import { onVisit } from './on-visit';

const log: string[] = [];

@Component({ template: '' })
class PageComponent {
  constructor() {
    onVisit((visit) => {
      log.push('started');
      visit.add(() => log.push('ended'));
    });
  }
}

it('starts work at each entry and ends it when the page is left or destroyed', () => {
  const fixture = TestBed.createComponent(PageComponent);
  const page = fixture.nativeElement as HTMLElement;
  const pass = (moment: string) => page.dispatchEvent(new CustomEvent(moment));

  pass('ionViewWillEnter');
  pass('ionViewWillLeave');
  pass('ionViewWillEnter');
  // The second visit is still open here, so only the destruction can write the last 'ended'.
  fixture.destroy();

  expect(log).toEqual(['started', 'ended', 'started', 'ended']);
});
