/*
 * Builds two reads without parameters, one for a list of doctors and one for a list of medical
 * offers.
 */
import { MedicalOffer, SpecialistDoctor } from '../../models/telehealth.model';
import { path, RestClient } from '../rest-client';

export const telehealthOperations = (client: RestClient) => ({
  getTopSpecialistDoctors: () => client.get<SpecialistDoctor[]>(path`TeleHealth/GetTopSpecialistDoctors`),
  getMedicalOffers: () => client.get<MedicalOffer[]>(path`TeleHealth/GetMedicalOffers`),
});
