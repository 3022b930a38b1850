/*
 * Serves the doctors and medical offers of the telehealth page. The doctors are built once at
 * loading, while the offers are shaped at each request. Both routes ask `hasDoctors` first and
 * answer other members with an empty list, not with a refusal.
 */
import type { MedicalOffer, SpecialistDoctor } from '../../src/app/models/telehealth.model.ts';
import { operation, success } from '../operation.ts';
import type { Account } from '../world/accounts.ts';
import { PAKISTAN } from '../world/countries.ts';
import { media } from '../world/media.ts';

/**
 * `doctor` is declared further down, which works because function declarations are hoisted. As a
 * `const` arrow function it would fail here. The two spaces in some names are needed, as they
 * stand for an empty middle name.
 */
const doctors: SpecialistDoctor[] = [
  doctor('Sana  Javed', 'Cardiologist', '09', 5),
  doctor('Tom Edward Baker', 'Neurologist', '10', 4),
  doctor('Mei  Tanaka', 'Dermatologist', '12', 4.5),
  doctor('Yusuf Ali Khan', 'Paediatrician', '18', 5),
  doctor('Claire  Dubois', 'Psychotherapist, anxiety and sleep', '03', 3.5),
  // This doctor has no picture.
  doctor('Maria-Anastasia  Papadopoulou-Konstantinidis', 'Ear, nose and throat', '', 4),
];

function doctor(name: string, profile_title: string, picture: string, rating: number) {
  // 'Sana  Javed' splits into 'Sana', '' and 'Javed'. With a single space the last name would land
  // in `middle_name`. A fourth part would be lost.
  const [first_name = '', middle_name = '', last_name = ''] = name.split(' ');
  // An empty picture stays an empty string, so no path to a missing file is built.
  const image = picture && media(`members/${picture}.jpg`);
  return { title: 'Dr.', first_name, middle_name, last_name, profile_title, image, rating };
}

/**
 * The pictures are paths that `media` resolves when the offers are requested.
 */
const offers: [title: string, description: string, picture: string][] = [
  ['Free heart check', 'Book a first call this month and pay nothing.', 'posts/gym-workout.jpg'],
  ['Healthy smile', 'Twenty per cent off for students.', 'posts/graduation.jpg'],
  ['Better sleep in four weeks', 'A course with weekly calls.', 'posts/mountain-lake.jpg'],
];

/** Only members in Pakistan find doctors. */
const hasDoctors = ({ user }: Account) => user.memberInfo.regionID === PAKISTAN;

export const telehealth = [
  operation('GET TeleHealth/GetTopSpecialistDoctors', ({ account }) => success(hasDoctors(account) ? doctors : [])),
  operation('GET TeleHealth/GetMedicalOffers', ({ account }) =>
    success(
      (hasDoctors(account) ? offers : []).map(([title, description, picture]): MedicalOffer => ({
        title,
        description,
        imageUrl: media(picture),
      })),
    ),
  ),
];
