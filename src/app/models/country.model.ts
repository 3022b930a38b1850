/** What amounts of a country are shown with. */
export interface CountryModel {
  id: number;
  currency: string;
}

/** A row of the list of countries. */
export interface Country {
  id: number;
  name: string;
  /** Two letters, as in ISO 3166. */
  country_code: string;
  /** With its "+". */
  calling_code: string;
}

export interface State {
  id: number;
  name: string;
  country_id: number;
}

export interface City {
  id: number;
  name: string;
  state_id: number;
}
