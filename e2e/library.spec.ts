import { type APIRequestContext, expect, type Page } from '@playwright/test';

import { credentials, signIn, test } from './members.ts';

/** What the member has done before, by other means than this app. */
async function memberWithPast(page: Page, request: APIRequestContext) {
  const { data } = await credentials(request, await signIn(page));
  const { token, memberInfo } = data as { token: string; memberInfo: { id: number } };
  const headers = { Authorization: `Bearer ${token}` };
  return {
    memberID: memberInfo.id,
    post: (path: string, body: object) => request.post(`/api/${path}`, { headers, data: body }),
    get: async <Row>(path: string) => {
      const reply = await request.get(`/api/${path}`, { headers });
      return ((await reply.json()) as { data: Row[] }).data;
    },
  };
}

test('favourites keep their place while the member looks at them, and go when they are taken out', async ({
  page,
  request,
}) => {
  const { memberID, post, get } = await memberWithPast(page, request);
  const posts = await get<{ id: string; title: string }>(`Post/GetPublicTimeline/${memberID}`);
  const kept = posts.filter(({ title }, at) => at < 14 || title === 'Derby day');
  for (const { id: contentID } of kept) {
    await post('Member/SaveFavoriteContent', { contentType: 'Image', contentID, memberID });
  }

  await page.goto('/my_fav');
  const entry = page.getByRole('article').filter({ hasText: 'Derby day+3' });
  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    await expect(entry).toBeInViewport({ timeout: 100 });
  }).toPass();

  await entry.getByRole('button', { name: 'Gallery' }).click();
  const second = page.getByRole('region', { name: 'Picture 2' }).getByRole('button', { name: 'Like' });
  await second.click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(entry).toBeInViewport();
  await entry.getByRole('button', { name: 'Gallery' }).click();
  await expect(second).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('button', { name: 'Back' }).click();

  await entry.getByRole('button', { name: 'Options' }).click();
  await page.getByText('Remove from favorite').click();
  await expect(entry).toBeHidden();
  await expect(page.getByRole('article').first()).toBeVisible();
});

test('a link opens its own gallery, also after another one', async ({ page, request }) => {
  const { memberID, get } = await memberWithPast(page, request);
  const posts = await get<{ id: string; title: string; images?: object[] }>(`Post/GetPublicTimeline/${memberID}`);
  const [first, second] = posts.filter(({ images }) => images?.length);
  await page.goto('/home_member');
  await page.evaluate((post) => sessionStorage.setItem('post', JSON.stringify(post)), first);

  await page.goto(`/imgviewer?_postId=${second?.id}&phone=android&panel=off`);
  await expect(page.getByRole('heading', { name: second?.title ?? '' })).toBeVisible();
  await page.getByRole('region', { name: 'Picture 3' }).scrollIntoViewIfNeeded();
  const link = `https://lumavo.example/img?i=${first?.id}&isCollection=1&isSql=0`;
  await page.evaluate((followed) => window.phone.followLink(followed), link);
  await expect(page.getByRole('heading', { name: first?.title ?? '' })).toBeInViewport();
});

test('a playlist is made, emptied and deleted', async ({ page, request }) => {
  const { memberID, post, get } = await memberWithPast(page, request);
  await post('Member/SaveMemberPlayList', { memeber_id: memberID, name: 'Old songs' });
  await page.goto('/home_member');
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  await page.getByRole('button', { name: 'Playlist' }).click();

  await page.getByRole('button', { name: 'Add a playlist' }).click();
  await page.getByRole('button', { name: 'Add Playlist' }).click();
  await expect(page.getByText('Please enter playlist name')).toBeVisible();
  await page.getByRole('textbox', { name: 'Playlist Name' }).fill('Twenty letters at most');
  await page.getByRole('button', { name: 'Add Playlist' }).click();
  const playlist = page.getByRole('button', { name: 'Twenty letters at mo', exact: true });
  await expect(playlist).toBeVisible();

  const [, { id: playlist_id } = { id: 0 }] = await get<{ id: number }>(`Member/GetMemberPlayLists/${memberID}/`);
  const films = await get<{ id: string }>(`Post/GetPublicTimelinePagination/${memberID}/1/Video/0/0`);
  await post('Member/SaveMemberPlayListItem', { memeber_id: memberID, playlist_id, postID: films[0]?.id });
  await playlist.click();
  await page.getByRole('button', { name: 'Options' }).click();
  await page.getByText('Remove from Playlist').click();
  await expect(page.getByText('No Playlist Added yet.')).toBeVisible();

  await page.reload();
  await page.getByRole('button', { name: 'Delete Old songs' }).dblclick({ delay: 100 });
  await expect(page.getByRole('button', { name: 'Delete Old songs' })).toBeHidden();
  await page.getByRole('button', { name: 'Delete Twenty letters at mo' }).click();
  await expect(page.getByText('No playlist has been made yet')).toBeVisible();
});
