/** What the back end says about the current release. */
export interface UpdateAppModel {
  message: string;
  image: string;
  /** The member may go on without updating. */
  isSkipable: boolean;
}
