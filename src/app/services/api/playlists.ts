import { MyPlayListModel, PlayList, PlayListItem } from '../../models/playlist.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const playlistOperations = ({ authorised }: RestClient) => ({
  GetMyPLayLists: (id: number) => authorised.get<PlayList[]>(path`Member/GetMemberPlayLists/${id}/`),
  GetMemberPlayListCollectionPostWise: (memberid: number, playlistid: number) =>
    authorised.get<PlayListItem[]>(path`Member/GetMemberPlayListCollectionPostWise/${memberid}/${playlistid}`),
  SaveMemberPlayList: (body: MyPlayListModel) => authorised.post(path`Member/SaveMemberPlayList`, body, neverTwice),
  SaveMemberPlayListItem: (body: MyPlayListModel) =>
    authorised.post(path`Member/SaveMemberPlayListItem`, body, neverTwice),
  RemoveItemFromPlaylist: (body: MyPlayListModel) => authorised.post(path`Member/RemoveItemFromPlaylist`, body),
  /** Deletes the playlist itself. */
  DeleteFromPlaylist: (body: MyPlayListModel) => authorised.post(path`Member/DeleteFromPlaylist`, body),
  GetMyPLayListItems: (memberid: number, playlistid: number) =>
    authorised.get<PlayListItem[]>(path`Member/GetMemberPlayListItems/${memberid}/${playlistid}/`),
});
