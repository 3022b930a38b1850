import { Routes } from '@angular/router';

import { CategorySetupCompletedComponent } from './components/category/category-setup-completed.component';
import { CategoryComponent } from './components/category/category.component';
import { SubCategoryPrefixComponent } from './components/category/sub-category-prefix.component';
import { SubCategoryComponent } from './components/category/sub-category.component';
import { ChannelsComponent } from './components/channels/channels.component';
import { CounterComponent } from './components/counter/counter.component';
import { ErrorComponent } from './components/error/error.component';
import { FeedComponent } from './components/feed/feed.component';
import { FetchDataComponent } from './components/fetch-data/fetch-data.component';
import { LauncherComponent } from './components/launcher/launcher.component';
import { ReligionsComponent } from './components/religions/religions.component';
import { AuthGuard, membersOnly } from './helpers/auth.guard';

const openToVisitors: Routes = [
  { path: '', pathMatch: 'full', component: LauncherComponent, canActivate: [AuthGuard] },
  { path: 'counter', component: CounterComponent },
  { path: 'fetch-data', component: FetchDataComponent },
  { path: 'feed', component: FeedComponent },
  { path: 'error', component: ErrorComponent },
];

const forMembers: Routes = [
  { path: 'category', component: CategoryComponent },
  { path: 'sub_category', component: SubCategoryComponent },
  { path: 'sub_category_prefix', component: SubCategoryPrefixComponent },
  { path: 'category_setup_completed', component: CategorySetupCompletedComponent },
  { path: 'channels', component: ChannelsComponent },
  { path: 'religions', component: ReligionsComponent },
];

/** Paths are addresses that links, messages and bookmarks use: they stay as they are. */
export const routes: Routes = [
  ...openToVisitors,
  ...forMembers.map((route) => ({ ...route, canActivate: [membersOnly] })),
  { path: '**', redirectTo: 'error' },
];
