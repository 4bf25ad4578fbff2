import type {ReactElement} from 'react';
import {Granted} from '../core/member/Granted';
import {askOwnOutlet, type Outlet} from '../core/places/outlets';
import {toast} from '../core/ui/toast';

const noOutlet = () => toast.warn('Your are not Outlet Registred.!');
const judge = (outlet: Outlet | null) => Number(outlet?.status) === 1 || noOutlet;

/** A page for those whose outlet is open. Others are told so, and led back. */
export const OfOwner = ({title, children}: {title: string; children: (outlet: Outlet) => ReactElement}) => (
  <Granted title={title} of="ownOutlet" ask={({id}) => askOwnOutlet(id)} judge={judge}>
    {outlet => children(outlet!)}
  </Granted>
);
