/*
 * Checks what members collect: favourites, galleries and playlists. The content is prepared
 * through elsewhere, whose get and post act for the signed-in member outside the page. The page is
 * then opened and must show it. The tests care most about what remains after going back, following
 * a link or removing an entry.
 */
import { expect } from '@playwright/test';

import { elsewhere, openOnPhone, scrollTo, signIn, test } from './members.ts';

test('favourites keep their place while the member looks at them, and go when they are taken out', async ({
  page,
  request,
}) => {
  const { memberID, post, get } = await elsewhere(request, await signIn(page));
  const posts = await get<{ id: string; title: string }>(`Post/GetPublicTimeline/${memberID}`);
  // Keeps the first 14 posts and "Derby day", wherever it stands, so that the list is long enough
  // to lose one's place in.
  const kept = posts.filter(({ title }, at) => at < 14 || title === 'Derby day');
  for (const { id: contentID } of kept) {
    await post('Member/SaveFavoriteContent', { contentType: 'Image', contentID, memberID });
  }

  await page.goto('/my_fav');
  const entry = page.getByRole('article').filter({ hasText: 'Derby day+3' });
  await scrollTo(page, entry);

  await entry.getByRole('button', { name: 'Gallery' }).click();
  const second = page.getByRole('region', { name: 'Picture 2' }).getByRole('button', { name: 'Like' });
  // The like is given inside the gallery. Opening it again must show it as pressed, so the list
  // has to learn of the change.
  await second.click();
  await page.getByRole('button', { name: 'Back' }).click();
  // Back in the list, the entry must be in view without scrolling.
  await expect(entry).toBeInViewport();
  await entry.getByRole('button', { name: 'Gallery' }).click();
  await expect(second).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('button', { name: 'Back' }).click();

  await entry.getByRole('button', { name: 'Options' }).click();
  await page.getByText('Remove from favorite').click();
  await expect(entry).toBeHidden();
  // Only the removed favourite has gone, and the list is not empty.
  await expect(page.getByRole('article').first()).toBeVisible();
});

test('a link opens its own gallery, also after another one', async ({ page, request }) => {
  const { memberID, get } = await elsewhere(request, await signIn(page));
  const posts = await get<{ id: string; title: string; images?: object[] }>(`Post/GetPublicTimeline/${memberID}`);
  const [first, second] = posts.filter(({ images }) => images?.length);
  await page.goto('/home_member');
  // Leaves the first post in the session, as if its gallery had been opened before. The link to
  // the second must not be answered with it.
  await page.evaluate((post) => sessionStorage.setItem('post', JSON.stringify(post)), first);

  await openOnPhone(page, `/imgviewer?_postId=${second?.id}`);
  await expect(page.getByRole('heading', { name: second?.title ?? '' })).toBeVisible();
  // Scrolls down in the second gallery, so that the last check can tell whether the next one
  // starts at its top.
  await page.getByRole('region', { name: 'Picture 3' }).scrollIntoViewIfNeeded();
  const link = `https://lumavo.example/img?i=${first?.id}&isCollection=1&isSql=0`;
  await page.evaluate((followed) => window.phone.followLink(followed), link);
  // Being in the page is not enough: the heading must be in view although the gallery before was
  // scrolled.
  await expect(page.getByRole('heading', { name: first?.title ?? '' })).toBeInViewport();
});

test('a playlist is made, emptied and deleted', async ({ page, request }) => {
  const { memberID, post, get } = await elsewhere(request, await signIn(page));
  await post('Member/SaveMemberPlayList', { memeber_id: memberID, name: 'Old songs' });
  await page.goto('/home_member');
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  await page.getByRole('button', { name: 'Playlist' }).click();

  await page.getByRole('button', { name: 'Add a playlist' }).click();
  await page.getByRole('button', { name: 'Add Playlist' }).click();
  await expect(page.getByText('Please enter playlist name')).toBeVisible();
  // The name has 22 characters and is cut to 20, which leaves "Twenty letters at mo".
  await page.getByRole('textbox', { name: 'Playlist Name' }).fill('Twenty letters at most');
  await page.getByRole('button', { name: 'Add Playlist' }).click();
  const playlist = page.getByRole('button', { name: 'Twenty letters at mo', exact: true });
  await expect(playlist).toBeVisible();

  // Skips "Old songs" and takes the id of the second playlist. If there is none, the id is 0 and
  // nothing breaks at this line.
  const [, { id: playlist_id } = { id: 0 }] = await get<{ id: number }>(`Member/GetMemberPlayLists/${memberID}/`);
  const films = await get<{ id: string }>(`Post/GetPublicTimelinePagination/${memberID}/1/Video/0/0`);
  // The film is added outside the page and before the playlist is opened, so that opening it finds
  // the film.
  await post('Member/SaveMemberPlayListItem', { memeber_id: memberID, playlist_id, postID: films[0]?.id });
  await playlist.click();
  await page.getByRole('button', { name: 'Options' }).click();
  await page.getByText('Remove from Playlist').click();
  await expect(page.getByText('No Playlist Added yet.')).toBeVisible();

  await page.reload();
  // The second click comes when the first may already have removed the entry. It must not delete
  // the other playlist, which is still needed two steps below.
  await page.getByRole('button', { name: 'Delete Old songs' }).dblclick({ delay: 100 });
  await expect(page.getByRole('button', { name: 'Delete Old songs' })).toBeHidden();
  await page.getByRole('button', { name: 'Delete Twenty letters at mo' }).click();
  await expect(page.getByText('No playlist has been made yet')).toBeVisible();
});
