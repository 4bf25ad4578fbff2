import {RecordForm} from './RecordForm';
import type {RecordField} from './recordParts';
import {atHome, updateNotice} from './requests';

const fields: RecordField<any>[] = [
  {name: 'title', label: 'Title'},
  {name: 'description', kind: 'long', label: 'Description'},
];

/** The notice on the club's home. A new one takes the place of the present one. */
export const AddNotice = () => (
  <RecordForm
    title="Update Notice"
    fields={fields}
    parts={['title', 'description']}
    ready={({title, description}) => !!(title || description)}
    send={updateNotice}
    look={async () => [await atHome.notice()]}
    leadsTo="QelmClubDash"
  />
);
