/** What members donate to, or buy. */
export interface Payable {
  readonly channelID: number;
  /** The id that the payment names: of the picture, the video, the event or the live session. */
  readonly contentID: string | number;
  readonly contentType: string;
  readonly postID?: string | number | undefined;
}
