/*
 * Checks the rules of `ProfileForm` without rendering a component: when a profile can be saved,
 * which region applies and which number goes into the changes. Each test starts from a fresh form
 * that already holds two countries and a stored profile, then drives it through the same signals
 * and methods that the fields use. The table of cases runs small step functions in order and reads
 * the outcome only at the end, so it covers sequences of edits as well as single ones.
 */
import { ProfileForm } from './profile-form';

const pakistan = { id: 167, name: 'Pakistan', country_code: 'PK', calling_code: '+92' };
const germany = { id: 83, name: 'Germany', country_code: 'DE', calling_code: '+49' };

/**
 * What is passed in replaces single fields of the stored profile, so `{ regionID: 0 }` gives a
 * member without a region.
 */
function loadedForm(memberData = {}): ProfileForm {
  const form = new ProfileForm();
  form.countryList.set([pakistan, germany]);
  form.memberData.set({ emailAddress: 'amina@lumavo.test', phone: '3001234567', regionID: pakistan.id, ...memberData });
  return form;
}

// Loads the library for phone numbers, which otherwise comes only when the first number is checked.
beforeAll(() => {
  loadedForm().canBeSaved();
  return vi.dynamicImportSettled();
});

const type = {
  email: (text: string) => (form: ProfileForm) => form.emailAddress.set(text),
  phone: (text: string) => (form: ProfileForm) => form.phoneNum.set(text),
};
/**
 * Needs only an id, so a case can pass `{ id: 0 }` for no region at all.
 */
const choose = (country: { id: number }) => (form: ProfileForm) => form.selectCountry(country.id);
const verifyEmail = (form: ProfileForm) => form.email.accept(form.email.value());
const verifyPhone = (form: ProfileForm) => form.phone.accept(form.phone.value());
const refuseEmail = (form: ProfileForm) => form.email.refuse(form.email.value());

// For the number dialled at home, '03001234567' is reduced to '3001234567' and compared as 'PK
// 3001234567', which equals the loaded value.
it.each<{ why: string; steps: ((form: ProfileForm) => void)[]; canBeSaved: boolean }>([
  { why: 'nothing has changed', steps: [], canBeSaved: true },
  { why: 'only capitals differ', steps: [type.email('Amina@lumavo.test')], canBeSaved: true },
  { why: 'the address is new', steps: [type.email('new@lumavo.test')], canBeSaved: false },
  { why: 'the new address is verified', steps: [type.email('new@lumavo.test'), verifyEmail], canBeSaved: true },
  {
    why: 'another one follows the verified address',
    steps: [type.email('new@lumavo.test'), verifyEmail, type.email('other@lumavo.test')],
    canBeSaved: false,
  },
  {
    why: 'a verified address follows a refused one',
    steps: [type.email('taken@lumavo.test'), refuseEmail, type.email('new@lumavo.test'), verifyEmail],
    canBeSaved: true,
  },
  {
    why: 'a verified number says nothing of the address',
    steps: [type.email('new@lumavo.test'), type.phone('3007654321'), verifyPhone],
    canBeSaved: false,
  },
  {
    why: 'the number is typed as it is dialled at home',
    steps: [type.phone('03001234567')],
    canBeSaved: true,
  },
  { why: 'the number is deleted', steps: [type.phone('')], canBeSaved: false },
  { why: 'who moves may have no number there yet', steps: [choose(germany)], canBeSaved: true },
  {
    why: 'the number of another region is new',
    steps: [choose(germany), type.phone('15123456789')],
    canBeSaved: false,
  },
  {
    why: 'the number in the other region is verified',
    steps: [choose(germany), type.phone('15123456789'), verifyPhone],
    canBeSaved: true,
  },
  { why: 'the number stays while no region is chosen', steps: [choose({ id: 0 })], canBeSaved: true },
  { why: 'the own region brings the number back', steps: [choose(germany), choose(pakistan)], canBeSaved: true },
])('lets the profile be saved: $canBeSaved, since $why', ({ steps, canBeSaved }) => {
  const form = loadedForm();
  steps.forEach((step) => step(form));
  expect(form.canBeSaved()).toBe(canBeSaved);
});

it('saves nothing before the profile is loaded', () => {
  expect(new ProfileForm().canBeSaved()).toBe(false);
});

it('gives a member without a region the country of the device, but never in place of a choice', () => {
  const form = loadedForm({ regionID: 0 });
  // Neither the profile nor the device names a country yet, so 0 stands for none.
  expect(form.regionID()).toBe(0);
  form.deviceCountry.set(pakistan);
  expect(form.regionID()).toBe(pakistan.id);
  // The device's country moves the starting point along with the region, so this is no move to
  // another country.
  expect(form.changeRegion()).toBe(false);

  const chosen = loadedForm({ regionID: 0 });
  chosen.selectCountry(germany.id);
  chosen.deviceCountry.set(pakistan);
  // The choice 83 differs from the 0 it was derived from, so it is kept when the device's 167
  // arrives.
  expect(chosen.regionID()).toBe(germany.id);
});

it('saves the number in the field, also after another one was proven, which the back end has by then', () => {
  const form = loadedForm();
  // The last step makes the number 'unchanged' again, yet `changes()` must still contain it
  // because another one was accepted in between.
  for (const step of [type.phone('3007654321'), verifyPhone, type.phone('3001234567')]) step(form);
  expect(form.changes().phone).toBe('3001234567');
});
