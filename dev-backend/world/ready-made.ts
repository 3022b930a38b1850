import { addAccount, type NewAccount } from './accounts.ts';
import { media } from './media.ts';

/** Members to sign in with, and what each is good for. */
const members: [about: string, account: NewAccount][] = [
  ['complete and confirmed', { userName: 'amina', firstName: 'Amina', lastName: 'Khan' }],
  ['region not known yet', { userName: 'bilal', firstName: 'Bilal', lastName: 'Ahmed', memberInfo: { regionID: 0 } }],
  [
    'account not confirmed',
    { userName: 'carla', firstName: 'Carla', lastName: 'Mendes da Silva', isAccountConfirmed: false },
  ],
  [
    'no interests chosen',
    { userName: 'daniel', firstName: 'Daniel', lastName: 'O’Connor', memberInfo: { catergoryPreferences: [] } },
  ],
  [
    'three bonus vouchers',
    {
      userName: 'emre',
      firstName: 'Emre',
      lastName: 'Yıldız',
      memberInfo: {
        bonusVouchers: [
          { id: 9001, voucher_type_id: 1, image: media('adverts/banner-new-season.jpg') },
          { id: 9002, voucher_type_id: 1, image: media('adverts/banner-new-season.jpg') },
          { id: 9003, voucher_type_id: 2, image: media('adverts/banner-new-season.jpg') },
        ],
      },
    },
  ],
  ['a new device', { userName: 'fatima', firstName: 'Fatima', lastName: 'Noor', device_id: '', isAppInstalled: false }],
  [
    'owner of two stores',
    {
      userName: 'george',
      firstName: 'George',
      lastName: 'Papadopoulos-Hernández',
      organizationInfo: {
        id: 301,
        channels: [],
        storeChannels: [
          { id: 20001, name: 'Corner Sneakers', logo: media('channels/fashion-store.jpg') },
          { id: 20002, name: 'Volt Electronics', logo: media('channels/electronics-store.jpg') },
        ],
        defaultChannelID: 20001,
        defaultChannelName: 'Corner Sneakers',
      },
    },
  ],
  [
    'an organisation',
    {
      userName: 'helpinghands',
      firstName: 'Hana',
      lastName: 'Sato',
      organizationID: 302,
      userTypeID: 2,
      organizationInfo: { id: 302, catergoryPreferences: [], channels: [], storeChannels: [] },
    },
  ],
];

const password = 'Lumavo-2027!';

export const readyMadeMembers = members.map(([about, account]) => {
  const { user } = addAccount({ ...account, password });
  return { userName: user.userName, password, about };
});
