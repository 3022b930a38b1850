import { media } from './media.ts';

const names = [
  'Zainab Malik',
  'Omar Siddiqui',
  'Lucía Fernández',
  'Jonas Weber',
  'Priya Nair',
  'Chukwuemeka Okonkwo-Williams',
  'Li Wei',
  'Sofia Rossi',
  'Hassan Raza',
  'Maryam Iqbal',
  'Tom Baker',
  'Ayşe Demir',
  'Noah Kim',
  'Sana Javed',
  'Pedro Alves',
  'Grace Mwangi',
  'Usman Tariq',
  'Emma Larsen',
  'Yusuf Khan',
  'Hina Shah',
  'Arjun Patel',
  'Claire Dubois',
  'Ali Haider',
  'Mei Tanaka',
];

/** Members who only write, comment and review. Their ids lie far beyond those of the accounts. */
export const people = names.map((name, at) => ({
  memberID: 9001 + at,
  accountID: 4001 + at,
  name,
  picture: media(`members/${String(at + 1).padStart(2, '0')}.jpg`),
}));

/** Takes an item of the list. After the last one, it begins again. */
export function pick<Item>(items: readonly Item[], at: number): Item {
  return items[at % items.length] as Item;
}

export const fullName = ({ firstName, lastName }: { firstName: string; lastName: string }) =>
  `${firstName} ${lastName}`;

export const fromNow = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

/** A number below `most` that looks random, but is always the same for `at`. */
export const some = (at: number, most: number) => (at * 7919 + 104_729) % most;
