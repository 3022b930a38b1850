/*
 * Maps each address of the app to the screen it opens, together with the screen's title, its
 * guards and the frame drawn around it. Helpers build parts of the entries while the module loads,
 * three lists group the entries by who may open them, and `routes` joins these lists into the one
 * flat table that the router gets. The router takes the first entry that fits, so the wildcard has
 * to stay last. Which list an entry stands in matters, because the guards for members are added to
 * a whole list at once and `AppComponent` looks for one of them when a member is signed out.
 */
import { inject, Type } from '@angular/core';
import { ResolveFn, Router, Routes } from '@angular/router';

import { GlobalConstants } from '../environments/environment';
import { ChannelsDetailComponent } from './common-components/channels/channels-detail.component';
import { MyChannelsComponent } from './common-components/channels/my-channels.component';
import { AnnouncemntdetailComponent } from './components/announcemntdetail/announcemntdetail.component';
import { CampaignComponent } from './components/campaign/campaign.component';
import { CategoryComponent } from './components/category/category.component';
import { CategorySetupCompletedComponent } from './components/category/category-setup-completed.component';
import { SubCategoryComponent } from './components/category/sub-category.component';
import { SubCategoryPrefixComponent } from './components/category/sub-category-prefix.component';
import { ChannelHomeComponent } from './components/channels/channel-home/channel-home.component';
import { ChannelsComponent } from './components/channels/interest-channels/channels.component';
import { ChannelsReviewsComponent } from './components/channels-reviews/channels-reviews.component';
import { ChatWindowComponent } from './components/chat/chat-window.component';
import { MessagesComponent } from './components/chat/messages.component';
import { CommunityNewTimelineComponent } from './components/community-new-timeline/community-new-timeline.component';
import { CommunityTimeLineComponent } from './components/community-timeline/community-time-line.component';
import { CounterComponent } from './components/counter/counter.component';
import { DailyrewardComponent } from './components/dailyreward/dailyreward.component';
import { DetailPageComponent } from './components/detail-page/detail-page.component';
import { DonationsComponent } from './components/donations/donations.component';
import { EmailConfirmationComponent } from './components/email-confirmation/email-confirmation.component';
import { ErrorComponent } from './components/error/error.component';
import { EventComponent } from './components/event/event.component';
import { EwalletComponent } from './components/ewallet/ewallet.component';
import { FeedComponent } from './components/feed/feed.component';
import { FetchDataComponent } from './components/fetch-data/fetch-data.component';
import { GameShowV2Component } from './components/games/game-show-v2/game-show-v2.component';
import { LiveQuizContestComponent } from './components/games/live-quiz-contest/live-quiz-contest.component';
import { LiveQuizContestIOSComponent } from './components/games/live-quiz-contest-ios/live-quiz-contest-ios.component';
import { HomeV2Component } from './components/home/home-v2.component';
import { HomeOrganizationComponent } from './components/home-organization/home-organization.component';
import { ImageComponent } from './components/image/image.component';
import { ImageViewerComponent } from './components/image/image-viewer/image-viewer.component';
import { MemberCartIosComponent } from './components/ios-payment/member-cart-ios/member-cart-ios.component';
import { MobiledonateliveComponent } from './components/ios-payment/mobiledonatelive/mobiledonatelive.component';
import { MobilepayComponent } from './components/ios-payment/mobilepay/mobilepay.component';
import { MobileticketpayComponent } from './components/ios-payment/mobileticketpay/mobileticketpay.component';
import { MobilevideopayComponent } from './components/ios-payment/mobilevideopay/mobilevideopay.component';
import { RedeemPaymentIosComponent } from './components/ios-payment/redeem-payment-ios/redeem-payment-ios.component';
import { JobdetailComponent } from './components/jobdetail/jobdetail.component';
import { LauncherComponent } from './components/launcher/launcher.component';
import { LiveCommunityComponent } from './components/live-session/live-community/live-community.component';
import { LiveSaleWatchComponent } from './components/live-session/live-merchant/live-sale-watch/live-sale-watch.component';
import { LiveTimeLineComponent } from './components/live-session/live-timeline/live-time-line.component';
import { RecordedLiveSessionComponent } from './components/live-session/recorded/recorded-live-session.component';
import { RecordedlivecommunityComponent } from './components/live-session/recorded/recordedlivecommunity.component';
import { LivescheduledetailComponent } from './components/livescheduledetail/livescheduledetail.component';
import { LoginComponent } from './components/login/login.component';
import { ManageCardComponent } from './components/manage-card/manage-card.component';
import { MarketplaceNewComponent } from './components/marketplace/home/marketplace-new.component';
import { ProductCatalogComponent } from './components/marketplace/product-catalog/product-catalog.component';
import { ProductsExplorerComponent } from './components/marketplace/products-explorer/products-explorer.component';
import { MemberCartComponent } from './components/member-cart/member-cart.component';
import { MemberProfileComponent } from './components/member-profile/member-profile.component';
import { MyEventsComponent } from './components/my-events/my-events.component';
import { MyFavoriteComponent } from './components/my-favorite/my-favorite.component';
import { MyMarketplaceOrdersComponent } from './components/my-orders/my-marketplace-orders.component';
import { MyOrdersComponent } from './components/my-orders/my-orders.component';
import { PurchaseProductListComponent } from './components/my-orders/purchase-product-list.component';
import { MyPlaylistComponent } from './components/my-playlist/my-playlist.component';
import { NotificationsComponent } from './components/notifications/notifications.component';
import { PasswordresetComponent } from './components/passwordreset/passwordreset.component';
import { PollingComponent } from './components/polling/polling.component';
import { PollingDetailsComponent } from './components/polling-details/polling-details.component';
import { ProductQandAComponent } from './components/product-qanda/product-qanda.component';
import { QRCodeMainComponent } from './components/qr-code-main/qr-code-main.component';
import { ReligionsComponent } from './components/religions/religions.component';
import { ResendemailconfirmationComponent } from './components/resendemailconfirmation/resendemailconfirmation.component';
import { ReviewComponent } from './components/review/review.component';
import { ReviewsListComponent } from './components/reviews-list/reviews-list.component';
import { CheckinrewardsComponent } from './components/reward-management/checkinrewards.component';
import { InviteFriendsComponent } from './components/reward-management/invite-friends.component';
import { ReferralRewardComponent } from './components/reward-management/referral-reward.component';
import { RewardsComponent } from './components/reward-management/rewards.component';
import { RewardsDetailsComponent } from './components/reward-management/rewards-details.component';
import { ShortClipsComponent } from './components/short-clips/short-clips.component';
import { SignupComponent } from './components/signup/signup.component';
import { StoreHomeComponent } from './components/store-home/store-home.component';
import { DocCategoryComponent } from './components/telehealth/doc-category.component';
import { TelehealthComponent } from './components/telehealth/telehealth.component';
import { VideoCallComponent } from './components/telehealth/video-call.component';
import { TextdetailComponent } from './components/textdetail/textdetail.component';
import { UpdateNotificationComponent } from './components/update-notification/update-notification.component';
import { UpdatePasswordComponent } from './components/update-password/update-password.component';
import { AdVideoComponent } from './components/videos/ad-video/ad-video.component';
import { ChannelVideosComponent } from './components/videos/channel-videos.component';
import { MatchStreamingComponent } from './components/videos/live-streaming/match-streaming.component';
import { VideoComponent } from './components/videos/video.component';
import { VideosListComponent } from './components/videos/videos-list.component';
import { ViewAllLivesessionsComponent } from './components/view-all-livesessions/view-all-livesessions.component';
import { ViewallschedulesessionsComponent } from './components/viewallschedulesessions/viewallschedulesessions.component';
import { MerchantHomeComponent } from './merchant-components/home/merchant-home.component';
import { MerchantOrdersComponent } from './merchant-components/orders/merchant-orders.component';
import { MerchantProductsComponent } from './merchant-components/products/merchant-products.component';
import { MerchantSessionsListComponent } from './merchant-components/sessions/merchant-sessions-list.component';
import { AuthGuard, membersOnly, notOnTheWayBack, publicLinkOrError, publicLinks } from './services/auth.guard';

/** How the frame around a screen differs from the usual one, which has the member's bars and a title. */
export interface ScreenFrame {
  /**
   * Left out, the screen keeps the member's bars. 'merchant' is set on the four paths that end in
   * "-merchant-area", each time with a tab. 'none' is independent of `fullScreen`:
   * `merchant-live-sale-watch` sets both, while `video_call` sets only 'none'. The title plays no
   * part in this: `live-community` is also called "Merchant Live Session", but sets no `bars`.
   */
  readonly bars?: 'merchant' | 'none';
  /**
   * The type is `true` and not `boolean`, so an entry says no by leaving the field out. It is set
   * for the empty path, `home_member`, `community_new_timeline` and `marketplace`. A title of
   * "Home" does not bring it along: `home_organization` has that title and the usual frame.
   */
  readonly homeLike?: true;
  /**
   * Independent of the title, which an entry can still set: `short-clips` has both. Entries that
   * need nothing else spread the shared `fullScreen` constant below. Those that combine it with
   * another field, such as `signup`, build their own frame.
   */
  readonly fullScreen?: true;
  /**
   * Only `signup` sets this, together with `fullScreen`. `login`, which is also full screen, goes
   * without.
   */
  readonly backArrow?: true;
  /** The tab that is highlighted. */
  readonly tab?: string;
}

/**
 * Wraps the frame as route data, so that an entry can take it in with a spread. Use it once per
 * entry: a second spread replaces the whole `data` object instead of merging the two. For example,
 * `...fullScreen, ...framed({ tab: 'Cat' })` would leave just the tab. That is why `signup` names
 * both of its fields in one call. The same happens to any other `data` written before the spread.
 * Since the router binds route data to component inputs, a screen with an input called `frame`
 * would receive this object.
 */
const framed = (frame: ScreenFrame) => ({ data: { frame } });
/**
 * One object for all entries that spread it. A spread copies the outer level only, so these routes
 * share the same `data` and the same frame. Changing it for one of them at run time would change
 * it for all.
 */
const fullScreen = framed({ fullScreen: true });

/** For screens without a title of their own: they keep the title of the screen before. */
function asBefore(): ResolveFn<string> {
  // Lives in the closure, so it outlasts a single navigation. `asBefore()` is called once for each
  // entry while the table is built, which gives each route a title of its own. Sharing one
  // resolver between entries would mix their titles up. What is kept belongs to the route and not
  // to a visit: opening the same route again by a link replaces the title from the earlier visit.
  let title = '';
  return () => {
    // `inject` works here because the router runs resolvers in an injection context. It must stay
    // in the synchronous part of the function, before any `await`, and can't move up into
    // `asBefore`, which runs while the module loads. The router reports 'popstate' for each step
    // through the browser's history, so a step forward counts as well. Without a current
    // navigation the result is false, and the title is read afresh.
    const isBack = inject(Router).currentNavigation()?.trigger === 'popstate';
    // The router resolves titles before it hands the new one to the title strategy, so the global
    // can still hold the title of the screen being left. Suppose it holds "Marketplace" when a
    // link opens `category`: that is kept. The member goes on to `productcatalog`, then steps
    // back. Now the global may say "Products Catalog", but the trigger is 'popstate' and `title`
    // is filled, so "Marketplace" stays. After a reload nothing is kept yet, and even a step back
    // has to read the global.
    if (!isBack || !title) title = GlobalConstants.selectedRouteTitle;
    // Can be empty if the global was. An empty title does not count as kept, so the next
    // navigation to this route reads the global again, even on a step back.
    return title;
  };
}

/**
 * Entries here do without `membersOnly`, so `AppComponent` leaves them open when the back end
 * signs the member out. Moving a screen between this list and `forMembers` therefore changes both
 * who can open it and what happens to it at sign-out. The inner list gives its six screens the
 * same guard through `map`. As `canActivate` comes after the spread there, it would replace a
 * guard written on one of those entries.
 */
const openToVisitors: Routes = [
  {
    path: '',
    pathMatch: 'full',
    component: LauncherComponent,
    ...framed({ homeLike: true }),
    canActivate: [AuthGuard],
  },
  ...[
    { path: 'login', component: LoginComponent, ...fullScreen },
    { path: 'signup', component: SignupComponent, ...framed({ fullScreen: true, backArrow: true }) },
    { path: 'forgetpassword', component: PasswordresetComponent },
    { path: 'ulytiwty', component: UpdatePasswordComponent },
    { path: 'strEwid', component: EmailConfirmationComponent },
    { path: 'resendemailconfirmation', component: ResendemailconfirmationComponent },
  ].map((route) => ({ ...route, canActivate: [notOnTheWayBack] })),
  { path: 'counter', title: asBefore(), component: CounterComponent },
  { path: 'fetch-data', title: asBefore(), component: FetchDataComponent },
  { path: 'feed', title: asBefore(), component: FeedComponent },
  { path: 'update_notifier', component: UpdateNotificationComponent, ...fullScreen },
  { path: 'qr-code-main', title: 'QR Code', component: QRCodeMainComponent },
  { path: 'error', title: asBefore(), component: ErrorComponent },
];

/**
 * Don't write `canActivate` on an entry here: `routes` sets it for the whole list after the
 * spread, so an own guard would be lost without an error. `AppComponent` finds `membersOnly` by
 * comparing the function itself, and only on the first child of the root route. A screen nested
 * under a parent without that guard would thus stay open at sign-out. Several entries can name one
 * tab: the four category screens share 'Cat', and `my_marketplace_orders` highlights
 * 'Marketplace', whereas `my_orders` names none.
 */
const forMembers: Routes = [
  { path: 'rewards', title: 'Rewards', component: RewardsComponent },
  { path: 'rewards-details', component: RewardsDetailsComponent },
  {
    path: 'checkinrewards',
    title: 'Rewards',
    component: CheckinrewardsComponent,
    ...framed({ tab: 'checkinrewards' }),
  },
  { path: 'dailyreward', title: 'Check-In Reward', component: DailyrewardComponent },
  { path: 'ref-reward', title: 'Referral Reward', component: ReferralRewardComponent },
  { path: 'invite', title: 'Invite Friends', component: InviteFriendsComponent },
  { path: 'home_member', title: 'Home', component: HomeV2Component, ...framed({ homeLike: true, tab: 'Home' }) },
  { path: 'home_organization', title: 'Home', component: HomeOrganizationComponent },
  {
    path: 'community_new_timeline',
    title: 'Communities',
    component: CommunityNewTimelineComponent,
    ...framed({ homeLike: true, tab: 'CommunityTimeLine' }),
  },
  { path: 'community_timeline', title: 'Communities', component: CommunityTimeLineComponent },
  {
    path: 'marketplace',
    title: 'Marketplace',
    component: MarketplaceNewComponent,
    ...framed({ homeLike: true, tab: 'Marketplace' }),
  },
  { path: 'productcatalog', title: 'Products Catalog', component: ProductCatalogComponent },
  { path: 'products-explorer', title: 'Product Explorer', component: ProductsExplorerComponent },
  { path: 'product-qanda', title: 'Q&A', component: ProductQandAComponent },
  { path: 'member_profile', title: 'My Profile', component: MemberProfileComponent },
  { path: 'notifications', title: 'Notifications', component: NotificationsComponent },
  { path: 'messages', title: 'Messages', component: MessagesComponent },
  { path: 'chat', component: ChatWindowComponent },
  { path: 'manage-card', title: 'Bank Cards', component: ManageCardComponent, ...framed({ tab: 'manage-card' }) },
  { path: 'ewallet', title: 'eWallet', component: EwalletComponent, ...framed({ tab: 'eWallet' }) },
  { path: 'member-cart', title: 'My Cart', component: MemberCartComponent },
  { path: 'category', title: asBefore(), component: CategoryComponent, ...framed({ tab: 'Cat' }) },
  { path: 'sub_category', title: asBefore(), component: SubCategoryComponent, ...framed({ tab: 'Cat' }) },
  { path: 'sub_category_prefix', title: asBefore(), component: SubCategoryPrefixComponent, ...framed({ tab: 'Cat' }) },
  {
    path: 'category_setup_completed',
    title: asBefore(),
    component: CategorySetupCompletedComponent,
    ...framed({ tab: 'Cat' }),
  },
  { path: 'channels', title: 'Channels List', component: ChannelsComponent },
  { path: 'channel_home', component: ChannelHomeComponent },
  { path: 'store_home', component: StoreHomeComponent },
  { path: 'channel_details', component: ChannelsDetailComponent },
  { path: 'my_channels', component: MyChannelsComponent },
  { path: 'religions', title: asBefore(), component: ReligionsComponent },
  {
    path: 'recordedlivesession',
    title: 'Recorded Live Session',
    component: RecordedLiveSessionComponent,
    ...fullScreen,
  },
  {
    path: 'recordedlivecommunity',
    title: 'Recorded Live Session',
    component: RecordedlivecommunityComponent,
    ...fullScreen,
  },
  { path: 'live-community', title: 'Merchant Live Session', component: LiveCommunityComponent, ...fullScreen },
  {
    path: 'merchant-live-sale-watch',
    title: 'Merchant Live Session',
    component: LiveSaleWatchComponent,
    ...framed({ bars: 'none', fullScreen: true }),
  },
  { path: 'live-quiz-contest', title: 'Quiz Contest', component: LiveQuizContestComponent, ...fullScreen },
  { path: 'live-quiz-contest-ios', title: 'Quiz Contest', component: LiveQuizContestIOSComponent, ...fullScreen },
  { path: 'game-show-v2', title: 'Quiz Contest', component: GameShowV2Component, ...fullScreen },
  {
    path: 'home-merchant-area',
    title: 'My Store',
    component: MerchantHomeComponent,
    ...framed({ bars: 'merchant', tab: 'MerchantHome' }),
  },
  {
    path: 'products-merchant-area',
    title: 'Products',
    component: MerchantProductsComponent,
    ...framed({ bars: 'merchant', tab: 'MerchantProducts' }),
  },
  {
    path: 'orders-merchant-area',
    title: 'Orders',
    component: MerchantOrdersComponent,
    ...framed({ bars: 'merchant', tab: 'MerchantOrders' }),
  },
  {
    path: 'sessions-merchant-area',
    title: 'Sessions',
    component: MerchantSessionsListComponent,
    ...framed({ bars: 'merchant', tab: 'MerchantSessions' }),
  },
  { path: 'live-timeline', title: 'Live Sessions', component: LiveTimeLineComponent },
  { path: 'viewalllive', component: ViewAllLivesessionsComponent },
  { path: 'viewallschedulesessions', title: asBefore(), component: ViewallschedulesessionsComponent },
  { path: 'imgviewer', title: 'Image Collection', component: ImageViewerComponent },
  { path: 'my_playlist', title: 'My Playlist', component: MyPlaylistComponent },
  { path: 'ad_video', component: AdVideoComponent, ...fullScreen },
  { path: 'detai-page', component: DetailPageComponent },
  { path: 'short-clips', title: 'Short Clips', component: ShortClipsComponent, ...fullScreen },
  { path: 'channelvideos', title: 'Videos', component: ChannelVideosComponent },
  { path: 'videos_list', title: 'Videos', component: VideosListComponent },
  { path: 'streaming', component: MatchStreamingComponent, ...fullScreen },
  { path: 'my_fav', title: 'My Favourite', component: MyFavoriteComponent },
  { path: 'announcement', title: 'Funeral Announcement', component: AnnouncemntdetailComponent },
  { path: 'text', title: 'Text Details', component: TextdetailComponent },
  { path: 'job', title: 'Job Details', component: JobdetailComponent },
  { path: 'img', title: 'Image Details', component: ImageComponent },
  { path: 'event', title: 'Event Details', component: EventComponent },
  { path: 'campaign', title: 'Campaign', component: CampaignComponent },
  { path: 'my_events', title: 'My Events', component: MyEventsComponent },
  { path: 'polling', component: PollingComponent },
  { path: 'polling-details', title: 'Nominee Detail', component: PollingDetailsComponent },
  { path: 'video', title: 'Playing Video', component: VideoComponent },
  { path: 'livesessionschedule', title: 'Live Scedule Details', component: LivescheduledetailComponent },
  {
    path: 'my_marketplace_orders',
    title: 'My Orders',
    component: MyMarketplaceOrdersComponent,
    ...framed({ tab: 'Marketplace' }),
  },
  { path: 'my_orders', title: 'My Orders', component: MyOrdersComponent },
  { path: 'pruchase-list', title: 'My Orders', component: PurchaseProductListComponent },
  { path: 'my_donations', title: 'Donation History', component: DonationsComponent },
  { path: 'add-review', title: 'Review', component: ReviewComponent },
  { path: 'reviews', title: 'Reviews', component: ReviewsListComponent },
  { path: 'telehealth', title: asBefore(), component: TelehealthComponent, ...framed({ tab: 'TeleHealth' }) },
  { path: 'doccat', title: asBefore(), component: DocCategoryComponent },
  { path: 'video_call', component: VideoCallComponent, ...framed({ bars: 'none' }) },
  { path: 'channel-reviews', title: 'Reviews', component: ChannelsReviewsComponent },
];

/**
 * The payment pages for members with an iPhone. They open in a browser where nobody is signed in: a token in the address signs
 * the member in.
 */
const paymentPages: Routes = [
  { path: 'member-cart-ios', title: 'My Cart', component: MemberCartIosComponent },
  { path: 'redeempaymentios/:regionID/:Amount/:memberID', component: RedeemPaymentIosComponent, ...fullScreen },
  { path: 'redeempaymentios', component: RedeemPaymentIosComponent, ...fullScreen },
  ...linked('mobilepay', MobilepayComponent),
  ...linked('mobiledonatelive', MobiledonateliveComponent, '/:donate'),
  ...linked('mobileticketpay', MobileticketpayComponent),
  ...linked('mobilevideopay', MobilevideopayComponent, '/:payableAmount'),
];

/**
 * Must stay a function declaration. `paymentPages` calls it further up while the module loads, and
 * a `const` arrow function down here would not be initialized by then, so loading would throw.
 * `rest` is appended as it is and needs its leading slash: without it, ":donate" would run into
 * ":memberID" and no longer be a segment of its own.
 */
function linked(path: string, component: Type<unknown>, rest = ''): Routes {
  // `linked('mobilepay', …)` yields one route with five parameters and one with none.
  // "mobilepay/7/3/video/12/45" fits the first, with `contentID` "7" and `memberID` "45", all of
  // them strings. Plain "mobilepay" fits the second, where values can still come as query
  // parameters. "mobilepay/7/3" fits neither and ends at the wildcard, since an entry without
  // children has to use up the whole path. The router binds parameters to inputs by name, so
  // renaming one here means renaming it wherever a component reads it.
  return [
    { path: `${path}/:contentID/:channelID/:contentType/:postID/:memberID${rest}`, component, ...fullScreen },
    { path, component, ...fullScreen },
  ];
}

/**
 * Links, messages and bookmarks use these paths, so they must not change. The title shows in the app bar. A screen without one
 * here calls `showTitle`.
 */
export const routes: Routes = [
  ...paymentPages,
  ...openToVisitors,
  ...forMembers.map((route) => ({ ...route, canActivate: [membersOnly, publicLinks] })),
  { path: '**', redirectTo: publicLinkOrError },
];
