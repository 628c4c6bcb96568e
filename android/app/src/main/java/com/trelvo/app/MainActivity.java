package com.trelvo.app;

import android.os.Bundle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        registerPlugin(TrelvoShellPlugin.class);
        super.onCreate(savedInstanceState);
    }
}
