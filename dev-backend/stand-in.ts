import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';

import { disturb, type Disturbance, requestsOf } from './control.ts';
import { serveFile } from './files.ts';
import { readJson, sendJson } from './http.ts';
import { nameOf, operations } from './rest.ts';
import { callKeys, silence, waitingMembers } from './services/call-service.ts';
import { addAccount, findAccount, type NewAccount } from './world/accounts.ts';
import { decide, fillWallet, waiting } from './world/approvals.ts';
import { addDoctor, callAccountOf } from './world/call-accounts.ts';
import { desk, stateOf } from './world/desk.ts';
import { orderFor } from './world/orders.ts';
import { type Letter, lettersTo } from './world/outbox.ts';
import { payers, paymentLink, paymentPages } from './world/payment-links.ts';
import { movePlace } from './world/places.ts';
import { release } from './world/release.ts';
import { type PrintedVoucher, printedVouchers } from './world/wallets.ts';

/** What scripts can do in the stand-in world. Each action takes a JSON body and answers JSON. */
const actions: Record<string, (body: never) => unknown> = {
  members: (account: NewAccount) => {
    // The password is settled here rather than in `addAccount`, because the account keeps just a
    // hash of it. The script gets it back in the answer and can sign in with it.
    const password = account.password ?? 'Lumavo-2027!';
    return { ...addAccount({ ...account, password }).user, password };
  },
  disturbances: (disturbance: Disturbance) => {
    const { operation } = disturbance;
    // With a wrong name nothing would be disturbed, and a journey would pass all the same.
    if (!operations.some((known) => nameOf(known) === operation)) throw new Error(`Unknown operation: ${operation}`);
    disturb(disturbance);
  },
  approvals: decide,
  wallets: fillWallet,
  orders: orderFor,
  /** A voucher on paper, to be scanned. */
  vouchers: ({ serial_no, short_detail }: PrintedVoucher) =>
    void printedVouchers.push({ serial_no, short_detail, isUsed: false }),
  places: ({ accountID, countryCode }: { accountID: number; countryCode: string }) => movePlace(accountID, countryCode),
  /** A doctor who can call members. */
  doctors: ({ firstName, lastName, origin }: Record<'firstName' | 'lastName' | 'origin', string>) =>
    callKeys(addDoctor(firstName, lastName), origin),
  /** Silences the member's connections to the call service, as after a change of network. */
  silences: ({ accountID }: { accountID: number }) => {
    // An unknown id changes nothing, and the script still gets an empty object as its answer.
    const account = findAccount(({ user }) => user.id === accountID);
    if (account) silence(callAccountOf(account));
  },
  release: ({ version, ...detail }: { version?: number } & Partial<typeof release.detail>) => {
    // What the body leaves out stays as it was: with `{ version: 3 }` the detail is untouched, and
    // with other fields alone the version is.
    release.version = version ?? release.version;
    Object.assign(release.detail, detail);
  },
};

export async function answerStandIn(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
  const name = url.pathname.replace('/stand-in/', '');
  // Desk actions are found with or without their prefix: `desk/x` looks for `x` in `desk`. A name
  // in `actions` wins over the same name in `desk`.
  const action = actions[name] ?? desk[name.replace('desk/', '')];
  // The method matters because some names have two uses: a POST to `approvals` decides on an
  // entry, while a GET shows the page. A POST without a matching action goes on to the cases
  // below.
  if (request.method === 'POST' && action) {
    // Actions that return nothing are answered with an empty object, so that a script still has
    // JSON to parse.
    sendJson(response, (await action((await readJson(request)) as never)) ?? {});
    return;
  }
  if (name.startsWith('media/')) return serveFile(response, import.meta.dirname, name);
  const to = url.searchParams.get('to');
  switch (name) {
    case 'outbox': {
      const letters = lettersTo(to).map(letter);
      sendPage(response, 'Outbox', letters, 'Codes and e-mails that the app has sent appear here.');
      return;
    }
    case 'approvals': {
      sendPage(
        response,
        'Approvals',
        waiting().map(approval),
        'Payments, withdrawals and requests to join that wait appear here.',
      );
      return;
    }
    case 'payment-pages': {
      sendPage(response, 'Payment pages', paymentPages.map(paymentPage), '');
      return;
    }
    case 'payment-page': {
      // The link is requested when the page is opened, and the browser is then redirected to it. A
      // missing parameter becomes the empty text; if no link results, the status is 404.
      const link = paymentLink(url.searchParams.get('page') ?? '', url.searchParams.get('user') ?? '');
      response.writeHead(link ? 302 : 404, { Location: link ?? '' }).end();
      return;
    }
    case 'desk':
      return serveFile(response, import.meta.dirname, 'desk.html');
    case 'desk/state': {
      sendJson(response, stateOf(url.searchParams.get('room') ?? ''));
      return;
    }
    case 'doctor':
      return serveFile(response, import.meta.dirname, 'doctor.html');
    case 'doctor/connectycube.js':
      // The doctor's page can load the library from this server, out of the installed package,
      // without a copy in this folder.
      return serveFile(response, join(import.meta.dirname, '../node_modules/connectycube/dist'), 'connectycube.min.js');
    case 'doctor/waiting': {
      sendJson(
        response,
        waitingMembers().map(({ qb_id, FirstName, LastName }) => ({ id: qb_id, name: `${FirstName} ${LastName}` })),
      );
      return;
    }
    case 'letters': {
      sendJson(response, lettersTo(to));
      return;
    }
    case 'requests': {
      const account = url.searchParams.get('accountID');
      // A missing or empty id has to become undefined, since `Number(null)` and `Number('')` are
      // both 0 and would ask for an account 0.
      sendJson(response, requestsOf(account ? Number(account) : undefined, url.searchParams.get('operation')));
      return;
    }
    default:
      response.writeHead(404).end();
  }
}

/**
 * Texts of the letter pass through `escaped`, so that a character such as an angle bracket is
 * displayed and does not begin an element. The paragraph for the link is left out when there is
 * none.
 */
const letter = ({ sentAt, to, about, text, link }: Letter) => `
  <article>
    <h2>${escaped(about)}</h2>
    <p><small>${escaped(to)}, ${new Date(sentAt).toLocaleTimeString('en')}</small></p>
    <p>${escaped(text)}</p>
    ${link ? `<p><a href="${escaped(link)}">${escaped(link)}</a></p>` : ''}
  </article>`;

/**
 * The buttons call the `decide` function in the script of `sendPage`, which posts this id back. It
 * must therefore be exactly the id that `waiting` gave.
 */
const approval = ({ id, text }: ReturnType<typeof waiting>[number]) => `
  <article>
    <p>${escaped(text)}</p>
    <p>
      <button onclick="decide('${id}', true)">Approve</button>
      <button onclick="decide('${id}', false)">Reject</button>
    </p>
  </article>`;

/** Each click on a link gets a new token. */
const paymentPage = (page: string) => `
  <article>
    <h2>${page}</h2>
    <ul>
      ${payers
        .map(({ userName, about }) => {
          const query = new URLSearchParams({ page, user: userName });
          return `<li><a href="payment-page?${escaped(String(query))}">${userName}</a>: ${about}</li>`;
        })
        .join('')}
    </ul>
  </article>`;

function sendPage(response: ServerResponse, title: string, rows: string[], empty: string): void {
  response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta http-equiv="refresh" content="3" />
      <title>${title}</title>
      <style>
        body { max-width: 40rem; margin: 2rem auto; padding: 0 1rem; font: 1rem/1.5 system-ui; }
        article { margin: 1rem 0; padding: 0 1rem; border: 1px solid #ddd; border-radius: 12px; }
      </style>
      <script>
        async function decide(id, isApproved) {
          await fetch('approvals', { method: 'POST', body: JSON.stringify({ id, isApproved }) });
          location.reload();
        }
      </script>
      <h1>${title}</h1>
      ${rows.join('') || `<p>${empty}</p>`}
    </html>`);
}

/**
 * Replaces four characters by numeric references; an ampersand, for instance, becomes the
 * reference with the number 38. One pass handles them all, so the ampersands of new references are
 * not replaced again. The single quote is not among them: attributes filled with this text need
 * double quotes.
 */
function escaped(text: string): string {
  return text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
}
