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

/** A post of either store, or a hit of the search, which has fewer fields. */
type RecordedSale = { readonly id: Id } & Partial<Omit<PostModel, 'id'>>;

/** What differs between the places from which a session is opened. */
interface SessionOpener {
  /** The number of viewers that the next screen shows. */
  readonly views: number;
  /** Tells the screen for recordings of stores where the member comes from. */
  readonly page?: string | undefined;
  /** Whether to pass the title. Otherwise the next screen loads it. */
  readonly withTitle?: boolean;
  /** A number that makes the address of each visit to the quiz unique. */
  readonly quizVisit?: number;
}

/**
 * Opens the screen of a channel, a post or a live session. Some screens read their first data from the session storage, where it
 * is left.
 */
@Service()
export class Screens {
  private readonly router = inject(Router);
  private readonly state = inject(PostState);

  /** Does nothing if the type of the channel is unknown, or if its screen is open already. */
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

  /** `page` tells the screen where the member comes from. */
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

  /** `about` is added to the address: the page of a channel passes more about the video. */
  video(_contentID: Id, _url: string | undefined, about: Params = {}): void {
    this.open('video', { _contentID, _url, ...about });
  }

  event({ id, isDonationRequire }: Pick<PostModel, 'isDonationRequire'> & { id: Id }): void {
    this.open(isDonationRequire ? 'campaign' : 'event', { _postId: id });
  }

  /** `_sqlID` is 1 if the id is that of the relational store. */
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
    // The back end may send other modes, for which there is no screen.
    if ((session.mode as string) !== 'Recorded') return;
    if (isQuiz) {
      const { session_id: liveSessionID, actual_recording_file_url } = session;
      return this.open('live-quiz-contest', { liveSessionID, actual_recording_file_url });
    }
    // The record of the caller gets the number of viewers.
    if (isStore) {
      session.noofviews = views;
      return this.recording('recordedlivesession', session, page);
    }
    session.noofviews ??= 0;
    this.recording('recordedlivecommunity', session, 'hometimeline');
  }

  private recording(path: string, session: Partial<LiveSessionModel>, page: string | undefined): void {
    openedRecord.keep('livedata', { purchaseOrders: [], memberCartItems: [], selectedProducts: [], ...session });
    // All recordings have the same address, so a new page is requested. The page below stays as it is.
    void this.router.navigate([path], { queryParams: { page }, onSameUrlNavigation: 'reload' });
  }

  private open(path: string, queryParams: Params): void {
    void this.router.navigate([path], { queryParams });
  }
}
