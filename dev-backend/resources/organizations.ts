/*
 * Registers organisations and lets them read and change their own data, and lists the religions
 * and sects to choose from. Registering adds an account whose user holds the organizationInfo
 * object. The later operations work directly on that object, so a change shows in the next read.
 * Reading an organisation or changing its religion also compares the id in the request with the id
 * of the account's organisation.
 */
import type { OrganizationModel, Religion } from '../../src/app/models/organization.model.ts';
import type { CatergoryPreference } from '../../src/app/models/user.model.ts';
import { openOperation, operation, refusal, success } from '../operation.ts';
import { type Account, addAccount, findAccount } from '../world/accounts.ts';
import { media } from '../world/media.ts';
import { withInterests } from './interests.ts';

const religion = (id: number, name: string, picture: string): Religion => ({
  id,
  name,
  logo: media(`channels/${picture}.jpg`),
});

/**
 * These ids must agree with the first digits of the sect ids below, because sectsOf relies on it.
 */
const religions = [religion(1, 'Islam', 'mosque'), religion(2, 'Christianity', 'church')];

/** The first digit of an id is the id of the religion. */
const sects = [
  religion(11, 'Sunni', 'mosque'),
  religion(12, 'Shia', 'mosque'),
  religion(21, 'Catholic', 'church'),
  religion(22, 'Orthodox', 'church'),
  religion(23, 'Protestant', 'church'),
];

/**
 * Dividing by 10 and rounding down gives the first digit of a two-digit id: 21 becomes 2,
 * Christianity. A third digit would break this.
 */
const sectsOf = (religionID: number) => sects.filter(({ id }) => Math.floor(id / 10) === religionID);

/**
 * One reply for both cases: the account has no organisation, or the request names another one.
 */
const unknown = refusal('This is not your organisation.');

/**
 * Raised before use, so the first organisation registered gets 401.
 */
let lastOrganizationID = 400;

export const organizations = [
  openOperation('POST Organization/Register', ({ body }: { body: OrganizationModel }) => {
    // The empty defaults let a body without userInfo reach the check below instead of failing
    // while it is taken apart.
    const { contactPersonName = '', contactPersonEmail = '', userInfo: { userName, password } = {} } = body;
    if (!contactPersonName || !contactPersonEmail || !userName || !password) return refusal('Some fields are missing.');
    // The comparison is exact, so names that differ just in upper and lower case count as
    // different.
    if (findAccount(({ user }) => user.userName === userName)) return refusal('This username is already taken.');
    // The first word becomes the first name and the rest the last name: “Anna Maria Berg” gives
    // “Anna” and “Maria Berg”. A single word leaves the last name empty.
    const [firstName = '', ...lastNames] = contactPersonName.split(' ');
    // Drawn after the checks, so a refused registration uses up no id.
    const id = ++lastOrganizationID;
    // The id is stored twice. The operations below compare the one inside organizationInfo.
    addAccount({
      userName,
      password,
      firstName,
      lastName: lastNames.join(' '),
      emailAddress: contactPersonEmail,
      userTypeID: 2,
      organizationID: id,
      organizationInfo: { id, catergoryPreferences: [], channels: [], storeChannels: [] },
    });
    return success();
  }),
  operation('GET Common/GetReligions', () => success(religions)),
  operation('GET Common/GetReligionSects/:id', ({ params }) => success(sectsOf(Number(params.id)))),
  operation('GET Organization/GetOrganization/:id', ({ params, account }) => {
    const { organizationInfo } = account.user;
    // An account without an organisation gives undefined here, which equals no number, so it is
    // refused as well.
    return organizationInfo?.id === Number(params.id) ? success(organizationInfo) : unknown;
  }),
  operation('POST Organization/UpdateReligion', ({ account, body }: { account: Account; body: OrganizationModel }) => {
    const { organizationInfo } = account.user;
    // A missing religion becomes 0, which has no sects, so the check below refuses it.
    const { id, religionID = 0, religionSectID = 0 } = body;
    if (!organizationInfo || organizationInfo.id !== id) return unknown;
    // Checks the pair, not just the sect: religion 1 with sect 21 is refused, because sectsOf(1)
    // holds 11 and 12.
    if (!sectsOf(religionID).some((sect) => sect.id === religionSectID)) return refusal('There is no such sect.');
    Object.assign(organizationInfo, { religionID, religionSectID });
    return success();
  }),
  operation(
    'POST Organization/UpdateCategories',
    ({ account, body }: { account: Account; body: CatergoryPreference[] }) => {
      const { organizationInfo } = account.user;
      if (!organizationInfo) return unknown;
      // Gets the new choice together with the saved one. Without a result the request is refused,
      // and the saved preferences stay as they are.
      const saved = withInterests(body, organizationInfo.catergoryPreferences);
      if (!saved) return refusal('There is no such interest.');
      organizationInfo.catergoryPreferences = saved;
      return success();
    },
  ),
];
