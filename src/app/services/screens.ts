import { inject, Service } from '@angular/core';
import { Params, Router } from '@angular/router';

import { channelTypeOf } from '../helpers/channel-type-of';
import { isOpen } from '../helpers/links/is-open';
import { openedRecord } from '../helpers/opened-record';
import { ChannelType } from '../models/channel.model';
import { LiveSessionModel } from '../models/live-session.model';
import { PostModel } from '../models/post.model';
import { PostState } from './post-state';

type Id = string | number;
type Session = Partial<LiveSessionModel> & Pick<LiveSessionModel, 'mode'>;

/** A post of any store of posts, or a hit of a search, which knows less of it. */
type RecordedSale = { readonly id: Id } & Partial<Omit<PostModel, 'id'>>;

/** What openers of a session differ in. */
interface SessionOpener {
  /** The number of viewers that the next screen shows. */
  readonly views: number;
  /** Tells the recorded screen of a store where the member comes from. */
  readonly page?: string | undefined;
  /** Else the next screen looks the title up. */
  readonly withTitle?: boolean;
  /** A number that tells one visit to the quiz from the next. */
  readonly quizVisit?: number;
}

/** Opens the screen of a channel, a post or a live session. What a screen reads first is left in session storage. */
@Service()
export class Screens {
  private readonly router = inject(Router);
  private readonly state = inject(PostState);

  /** A channel of no known type opens nothing, nor does the one that is open. */
  channel(channelID: Id, type: ChannelType | undefined = ChannelType.community): void {
    const paths: Partial<Record<number, string>> = {
      [ChannelType.community]: 'channel_home',
      [ChannelType.store]: 'store_home',
    };
    const path = paths[type];
    const query = { channelID: btoa(String(channelID)) };
    if (path && !isOpen(this.router.url, { path, query })) this.open(path, query);
  }

  announcement(_postId: Id): void {
    this.open('announcement', { _postId, page: 'home' });
  }

  /** The next screens can be told from where the member comes. */
  image(_postId: Id, page?: 'favourite'): void {
    this.open('img', { _postId, page });
  }

  gallery(post: { readonly id: Id }, query: Params & { _postId: Id }): void {
    openedRecord.keep('post', this.state.latest(post));
    this.open('imgviewer', query);
  }

  text(_postId: Id): void {
    this.open('text', { _postId, page: 'home' });
  }

  job(_postId: Id, page?: 'favourite'): void {
    this.open('job', { _postId, page });
  }

  /** The page of a channel tells more about it in the address. */
  video(_contentID: Id, _url: string | undefined, about: Params = {}): void {
    this.open('video', { _contentID, _url, ...about });
  }

  event({ id, isDonationRequire }: Pick<PostModel, 'isDonationRequire'> & { id: Id }): void {
    this.open(isDonationRequire ? 'campaign' : 'event', { _postId: id });
  }

  /** Lists of the relational store say so with 1. */
  liveSchedule(_postId: Id, _sqlID?: 1): void {
    this.open('livesessionschedule', { _postId, _sqlID });
  }

  /** The recording of an announced sale, which is looked up by its post. */
  recordedSale(post: RecordedSale, page: 'marketplace' | 'sessions' = 'marketplace'): void {
    const session = {
      community_id: post.authorID,
      id: post.liveSessionID,
      title: post.title,
      userId: post.createdByUserID,
      communitytypeid: channelTypeOf(post),
      playbackUrl: post.liveSessionVideo ?? '',
      community_name: post.authorName,
      post_id: post.id,
    };
    this.recording('recordedlivesession', session, page);
  }

  session(session: Session, { views, page, withTitle = false, quizVisit }: SessionOpener): void {
    const isQuiz = Number(session.session_type_id) === 3;
    const isStore = Number(session.communitytypeid) === ChannelType.store;
    if (session.mode === 'Live') {
      if (isQuiz) return this.open('live-quiz-contest', { c: quizVisit });
      const { session_id: liveSessionID, community_name, community_logo, community_id, title, id } = session;
      const query = {
        liveSessionID,
        community_name,
        community_logo,
        community_id,
        ...(withTitle && { community_title: title }),
        id,
        noofviews: views,
      };
      if (isStore) return this.open('merchant-live-sale-watch', query);
      const { is_donation_enabled, donation_button_text } = session;
      return this.open('live-community', { ...query, is_donation_enabled, donation_button_text });
    }
    // Other modes open nothing, whatever the type says.
    if ((session.mode as string) !== 'Recorded') return;
    if (isQuiz) {
      const { session_id: liveSessionID, actual_recording_file_url } = session;
      return this.open('live-quiz-contest', { liveSessionID, actual_recording_file_url });
    }
    // The count stays in the opener's own record.
    if (isStore) {
      session.noofviews = views;
      return this.recording('recordedlivesession', session, page);
    }
    session.noofviews ??= 0;
    this.recording('recordedlivecommunity', session, 'hometimeline');
  }

  private recording(path: string, session: Partial<LiveSessionModel>, page: string | undefined): void {
    openedRecord.keep('livedata', { purchaseOrders: [], memberCartItems: [], selectedProducts: [], ...session });
    // The address doesn't tell one recording from another: each gets a new page, and the one below stays as it is.
    void this.router.navigate([path], { queryParams: { page }, onSameUrlNavigation: 'reload' });
  }

  private open(path: string, queryParams: Params): void {
    void this.router.navigate([path], { queryParams });
  }
}
