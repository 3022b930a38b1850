export interface SpecialistDoctor {
  title: string;
  first_name: string;
  middle_name: string;
  last_name: string;
  profile_title: string;
  image: string;
  rating: number;
}

export interface MedicalOffer {
  title: string;
  description: string;
  imageUrl: string;
}
