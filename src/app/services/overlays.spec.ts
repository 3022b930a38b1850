/*
 * Checks that the page loses its `aria-hidden` when a sheet and a dialog over it close at the same
 * time. Both are really presented first, one after the other.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';

import { prepareOverlays } from '../../testing/overlays';
import { Dialogs } from './dialogs';
import { Sheets } from './sheets';

@Component({ selector: 'app-content', template: '' })
class ContentComponent {}

const next = (event: string) => new Promise((resolve) => document.addEventListener(event, resolve, { once: true }));

it('gives the page back to screen readers when two that lie over it close together', async () => {
  prepareOverlays({});
  const page = document.body.appendChild(document.createElement('ion-router-outlet'));
  onTestFinished(() => page.remove());
  for (const overlays of [TestBed.inject(Sheets), TestBed.inject(Dialogs)]) {
    // Listening starts before `open`, so that the event can't be missed.
    const shown = next('ionModalDidPresent');
    void overlays.open(ContentComponent, {}, { label: 'Content' });
    await shown;
  }
  expect(page.getAttribute('aria-hidden')).toBe('true');

  // Neither call is awaited, so the second closing begins before the first has finished.
  TestBed.inject(Dialogs).closeAll();
  TestBed.inject(Sheets).closeAll();
  await vi.waitUntil(() => !page.hasAttribute('aria-hidden'), { timeout: 10_000 });
});
