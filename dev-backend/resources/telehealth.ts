import type { MedicalOffer, SpecialistDoctor } from '../../src/app/models/telehealth.model.ts';
import { operation, success } from '../operation.ts';
import type { Account } from '../world/accounts.ts';
import { PAKISTAN } from '../world/countries.ts';
import { media } from '../world/media.ts';
import { people } from '../world/people.ts';

const doctors: [name: string, speciality: string, rating: number][] = [
  ['Sana  Javed', 'Cardiologist', 5],
  ['Tom Edward Baker', 'Neurologist', 4],
  ['Mei  Tanaka', 'Dermatologist', 4.5],
  ['Yusuf Ali Khan', 'Paediatrician', 5],
  ['Claire  Dubois', 'Psychotherapist, anxiety and sleep', 3.5],
];

const offers: [title: string, description: string, picture: string][] = [
  ['Free heart check', 'Book a first call this month and pay nothing.', 'posts/gym-workout.jpg'],
  ['Healthy smile', 'Twenty per cent off for students.', 'posts/graduation.jpg'],
  ['Better sleep in four weeks', 'A course with weekly calls.', 'posts/mountain-lake.jpg'],
];

/** Elsewhere there are none. */
const hasDoctors = ({ user }: Account) => user.memberInfo.regionID === PAKISTAN;

export const telehealth = [
  operation('GET TeleHealth/GetTopSpecialistDoctors', ({ account }) =>
    success(
      (hasDoctors(account) ? doctors : []).map(([name, profile_title, rating]): SpecialistDoctor => {
        const [first_name = '', middle_name = '', last_name = ''] = name.split(' ');
        const image = people.find((person) => person.name === `${first_name} ${last_name}`)?.picture ?? '';
        return { title: 'Dr.', first_name, middle_name, last_name, profile_title, image, rating };
      }),
    ),
  ),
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
