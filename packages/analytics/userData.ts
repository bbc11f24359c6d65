import type { EventProperties } from './client';

/** Facts about a person that help Meta to recognise them. */
export interface MetaUserData {
  email?: string;
  firstName?: string;
  lastName?: string;
  phone?: string;
  dateOfBirth?: string;
  gender?: 'm' | 'f';
  city?: string;
  state?: string;
  zip?: string;
  country?: string;
}

/** The first of the traits that is a text with something in it, as it is. */
function firstText(traits: EventProperties | undefined, ...names: string[]): string | undefined {
  return names
    .map((name) => traits?.[name])
    .find((value): value is string => typeof value === 'string' && value.trim() !== '');
}

const tidy = (text?: string) => text?.trim().toLowerCase();
const digits = (text?: string) => text?.replace(/\D/g, '');

/** Facts about a person in the form that Meta matches them by; nothing when none is known. */
export function getMetaUserData(traits?: EventProperties): MetaUserData | undefined {
  const [firstWord, ...otherWords] =
    tidy(firstText(traits, 'full_name', 'fullName', 'name'))?.split(/\s+/) ?? [];
  const birthday = digits(firstText(traits, 'date_of_birth', 'dateOfBirth', 'birthday'));
  const gender = tidy(firstText(traits, 'gender'));
  const data: MetaUserData = {
    email: tidy(firstText(traits, 'email')),
    firstName: tidy(firstText(traits, 'first_name', 'firstName')) ?? firstWord,
    lastName: tidy(firstText(traits, 'last_name', 'lastName')) ?? otherWords.join(' '),
    phone: digits(firstText(traits, 'phone', 'phone_number', 'phoneNumber')),
    dateOfBirth: birthday?.length === 8 ? birthday : undefined,
    gender: gender === 'm' || gender === 'f' ? gender : undefined,
    city: tidy(firstText(traits, 'city'))?.replace(/\s+/g, ''),
    state: tidy(firstText(traits, 'state')),
    zip: digits(firstText(traits, 'zip', 'postal_code', 'postalCode')),
    country: tidy(firstText(traits, 'country')),
  };
  const known = Object.entries(data).filter(([, value]) => value);
  return known.length > 0 ? Object.fromEntries(known) : undefined;
}

export interface TikTokUserData {
  externalId: string;
  externalUserName?: string;
  email?: string;
  phone?: string;
}

export const getTiktokUserData = (userId: string, traits?: EventProperties): TikTokUserData => ({
  externalId: userId,
  externalUserName: firstText(traits, 'username', 'userName', 'full_name', 'fullName', 'name')?.trim(),
  email: firstText(traits, 'email')?.trim(),
  phone: digits(firstText(traits, 'phone', 'phone_number', 'phoneNumber')),
});
