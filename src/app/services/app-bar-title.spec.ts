/*
 * Checks with a real router that AppBarTitle leaves a title set by a page alone while only the
 * query changes, and empties it when another route opens. The title lives in the shared
 * `GlobalConstants`.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, TitleStrategy } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';
import { AppBarTitle } from './app-bar-title';

/**
 * Both routes show this one component, so the test proves that the route decides, not the
 * component.
 */
@Component({ template: '' })
class ScreenComponent {}

it('keeps the name that a page has given itself until the next page of the same screen has one, and no longer', async () => {
  // Neither route has a title, so `updateTitle` can only go by whether the route has changed.
  const routes = ['channel', 'chat'].map((path) => ({ path, component: ScreenComponent }));
  TestBed.configureTestingModule({
    providers: [provideRouter(routes), { provide: TitleStrategy, useClass: AppBarTitle }],
  });
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/channel?id=1');
  GlobalConstants.selectedRouteTitle = 'Community';

  await router.navigateByUrl('/channel?id=2');
  expect(GlobalConstants.selectedRouteTitle).toBe('Community');
  await router.navigateByUrl('/chat');
  expect(GlobalConstants.selectedRouteTitle).toBe('');
});
