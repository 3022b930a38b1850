/*
 * Answers the end of a live session with plain success.
 */
import { operation, success } from '../operation.ts';

export const golive = [operation('GET GoLive/EndLiveSession/:sessionID/:isPost/:isEndedByUser', () => success())];
