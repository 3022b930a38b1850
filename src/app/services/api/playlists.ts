import { MyPlayListModel, PlayList, PlayListItem } from '../../models/playlist.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const playlistOperations = (client: RestClient) => ({
  GetMyPLayLists: (id: number) => client.get<PlayList[]>(path`Member/GetMemberPlayLists/${id}/`),
  GetMemberPlayListCollectionPostWise: (memberid: number, playlistid: number) =>
    client.get<PlayListItem[]>(path`Member/GetMemberPlayListCollectionPostWise/${memberid}/${playlistid}`),
  SaveMemberPlayList: (body: MyPlayListModel) => client.post(path`Member/SaveMemberPlayList`, body, neverTwice),
  SaveMemberPlayListItem: (body: MyPlayListModel) => client.post(path`Member/SaveMemberPlayListItem`, body, neverTwice),
  RemoveItemFromPlaylist: (body: MyPlayListModel) => client.post(path`Member/RemoveItemFromPlaylist`, body, neverTwice),
  /** Deletes the playlist itself. */
  DeleteFromPlaylist: (body: MyPlayListModel) => client.post(path`Member/DeleteFromPlaylist`, body, neverTwice),
  GetMyPLayListItems: (memberid: number, playlistid: number) =>
    client.get<PlayListItem[]>(path`Member/GetMemberPlayListItems/${memberid}/${playlistid}/`),
});
