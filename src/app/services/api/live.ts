import { path, RestClient } from '../rest-client';

export const liveOperations = ({ authorised }: RestClient) => ({
  EndLiveSession: (sessionId: string | number, isPost: boolean, isEndedByUser: boolean) =>
    authorised.get(path`GoLive/EndLiveSession/${sessionId}/${isPost}/${isEndedByUser}`),
});
