import { MedicalOffer, SpecialistDoctor } from '../../models/telehealth.model';
import { path, RestClient } from '../rest-client';

export const telehealthOperations = ({ authorised }: RestClient) => ({
  getTopSpecialistDoctors: () => authorised.get<SpecialistDoctor[]>(path`TeleHealth/GetTopSpecialistDoctors`),
  getMedicalOffers: () => authorised.get<MedicalOffer[]>(path`TeleHealth/GetMedicalOffers`),
});
