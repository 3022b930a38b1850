import { OrganizationModel, Religion } from '../../models/organization.model';
import { CatergoryPreference } from '../../models/user.model';
import { neverTwice, path, repeatable, RestClient } from '../rest-client';

export const organizationOperations = (client: RestClient) => ({
  registerOrganization: (organization: OrganizationModel) =>
    client.post(path`Organization/Register`, organization, neverTwice),
  getReligions: () => client.get<Religion[]>(path`Common/GetReligions`),
  getReligionSects: (id: number) => client.get<Religion[] | null>(path`Common/GetReligionSects/${id}`),
  updateOrganizationReligion: (organization: OrganizationModel) =>
    client.post(path`Organization/UpdateReligion`, organization, repeatable),
  getOrganization: (id: number) => client.get<OrganizationModel>(path`Organization/GetOrganization/${id}`),
  updateOrganizationCatergoryPreference: (interests: CatergoryPreference[]) =>
    client.post(path`Organization/UpdateCategories`, interests, repeatable),
});
