import {Contact, ContactField, requestPermissionsAsync} from 'expo-contacts';

/** An entry of the phone book, with the first of its numbers as the phone holds it. */
export type PhoneEntry = {id: string; name?: string | null; number?: string};

/** The phone book; empty when the person doesn't let the app read it. */
export async function readContacts(): Promise<PhoneEntry[]> {
  if (!(await requestPermissionsAsync()).granted) return [];
  const contacts = await Contact.getAllDetails([ContactField.FULL_NAME, ContactField.PHONES]);
  return contacts.map(({id, fullName, phones}) => ({id, name: fullName, number: phones?.[0]?.number}));
}
