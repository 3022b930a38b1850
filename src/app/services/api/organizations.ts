import { OrganizationModel, Religion } from '../../models/organization.model';
import { CatergoryPreference } from '../../models/user.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const organizationOperations = ({ authorised, plain }: RestClient) => ({
  registerOrganization: (organization: OrganizationModel) =>
    plain.post(path`Organization/Register`, organization, neverTwice),
  getReligions: () => authorised.get<Religion[]>(path`Common/GetReligions`),
  getReligionSects: (id: number) => authorised.get<Religion[]>(path`Common/GetReligionSects/${id}`),
  updateOrganizationReligion: (organization: OrganizationModel) =>
    authorised.post(path`Organization/UpdateReligion`, organization),
  getOrganization: (id: number) => authorised.get<OrganizationModel>(path`Organization/GetOrganization/${id}`),
  updateOrganizationCatergoryPreference: (interests: CatergoryPreference[]) =>
    authorised.post(path`Organization/UpdateCategories`, interests),
});
