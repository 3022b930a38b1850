/*
 * Reduces a post to a title, a list of facts and, where there is one, a picture with what a tap on
 * it opens. The event is looked for first, then the video, and whatever remains is treated as a
 * job. No service is injected: a picture's open function gets the screens from its caller, so the
 * result can be computed and tested without Angular.
 */
import { environment } from '../../../../environments/environment';
import { Fact, jobFacts } from '../../../common-components/job-timeline-card/job-timeline-card.component';
import { shortTitle } from '../../../helpers/posts/short-title';
import { EventModel } from '../../../models/event.model';
import { PostModel } from '../../../models/post.model';
import { dateText } from '../../../pipes/date-text.pipe';
import { Screens } from '../../../services/screens';

interface Details {
  readonly title: string;
  readonly facts: readonly Fact[];
  /**
   * Missing when a post has no event, no video and no job.
   */
  readonly picture?: {
    readonly src: string | null;
    readonly fallback: string;
    readonly isFilm?: true;
    /** How long the film is, or the trailer of an event. */
    readonly duration?: string | undefined;
    readonly open: (screens: Screens) => void;
  };
  /** An event that has not started: the member can ask to be reminded of it. */
  readonly upcoming?: EventModel;
}

/**
 * The kind becomes part of a file name: 'event' gives ./assets/img/common/no-event-available.jpg,
 * so a new kind needs a picture of that name.
 */
const missing = (kind: string) => `./assets/img/common/no-${kind}-available.jpg`;

/** What the page of a channel shows of an event, a job or a video. */
export function detailsOf(post: PostModel): Details {
  const { id, title, event, jobs, video } = post;
  // This check comes first, so a post with both an event and a video is shown as the event.
  if (event) {
    // The trailer is renamed because video already means the post's own film here. A hasStarted
    // that is missing counts as not started, and the event is then offered as upcoming.
    const { image, location, video: trailer, hasStarted } = event;
    return {
      title,
      facts: [
        { icon: 'near-me', label: 'Location', text: location },
        { icon: 'schedule', label: 'Time', text: timesOf(event) },
      ],
      picture: {
        src: image,
        fallback: missing('event'),
        duration: trailer?.duration,
        open: (screens) => screens.event(post),
      },
      ...(!hasStarted && { upcoming: event }),
    };
  }
  if (video) {
    const { duration, thumbnail, url } = video;
    return {
      title: shortTitle(title),
      facts: [],
      picture: {
        src: thumbnail ?? environment.defaultLogo,
        fallback: missing('thumbnail'),
        isFilm: true,
        duration,
        // The player gets the full title, while the page shows the shortened one. The numbers of
        // views and likes are those of the post when the details were computed.
        open: (screens) =>
          screens.video(id, url, {
            _title: title,
            _numOfViews: post.numOfViews,
            _numOfLikes: post.likesCount,
            _channelID: post.authorID,
            _contentType: 'Video',
            _videoIdentifierID: video.customIdentifier,
            _isDonationCollectionEnabled: video.isDonationCollectionEnabled,
          }),
      },
    };
  }
  // jobFacts is called even without a job, so it has to accept that. Spreading a missing job adds
  // nothing, which leaves the picture out.
  return {
    title,
    facts: jobFacts(jobs),
    ...(jobs && { picture: { src: jobs.image, fallback: missing('image'), open: (screens) => screens.job(id) } }),
  };
}

/** 3:00 PM | 5:00 PM, Jan 5, 2023 */
function timesOf({ startTime, endTime }: EventModel): string {
  // Only the start supplies the day; the end adds just its time.
  return `${dateText(startTime, 'h:mm a')} | ${dateText(endTime, 'h:mm a')}, ${dateText(startTime, 'MMM d, yyyy')}`;
}
